import type { PictureSource } from '#/platform/views/Picture';
import beijing from './assets/beijing.svg';
import gongshang from './assets/gongshang.svg';
import guangda from './assets/guangda.svg';
import guangfa from './assets/guangfa.svg';
import huaxia from './assets/huaxia.svg';
import jianshe from './assets/jianshe.svg';
import jiaotong from './assets/jiaotong.svg';
import minsheng from './assets/minsheng.svg';
import ningbo from './assets/ningbo.svg';
import nongye from './assets/nongye.svg';
import pingan from './assets/pingan.svg';
import pufa from './assets/pufa.svg';
import xingye from './assets/xingye.svg';
import youzheng from './assets/youzheng.svg';
import zhaoshang from './assets/zhaoshang.svg';
import zhongguo from './assets/zhongguo.svg';
import zhongxin from './assets/zhongxin.svg';

export const bankLogos: Partial<Record<string, PictureSource>> = {
  '0104': zhongguo,
  '0102': gongshang,
  '0105': jianshe,
  '0103': nongye,
  '0308': zhaoshang,
  '0301': jiaotong,
  '0303': guangda,
  '0309': xingye,
  '0302': zhongxin,
  '0304': huaxia,
  '0305': minsheng,
  '0306': guangfa,
  '0310': pufa,
  '0318': pingan,
  '0403': beijing,
  '0408': ningbo,
  '0100': youzheng,
};
