import original from '../assets/filters/original.svg';
import biaozhun from '../assets/filters/filter_biaozhun.png';
import biaozhunIcon from '../assets/filters/biaozhun.svg';
import white from '../assets/filters/filter_white.png';
import whiteIcon from '../assets/filters/white.svg';
import bailan from '../assets/filters/filter_bailan.png';
import bailanIcon from '../assets/filters/bailan.svg';
import chaotuo from '../assets/filters/filter_chaotuo.png';
import chaotuoIcon from '../assets/filters/chaotuo.svg';
import chunzhen from '../assets/filters/filter_chunzhen.png';
import chunzhenIcon from '../assets/filters/chunzhen.svg';
import fennen from '../assets/filters/filter_fennen.png';
import fennenIcon from '../assets/filters/fennen.svg';
import huaijiu from '../assets/filters/filter_huaijiu.png';
import huaijiuIcon from '../assets/filters/huaijiu.svg';
import landiao from '../assets/filters/filter_landiao.png';
import landiaoIcon from '../assets/filters/landiao.svg';
import langman from '../assets/filters/filter_langman.png';
import langmanIcon from '../assets/filters/langman.svg';
import qingliang from '../assets/filters/filter_qingliang.png';
import qingliangIcon from '../assets/filters/qingliang.svg';
import qingxin from '../assets/filters/filter_qingxin.png';
import qingxinIcon from '../assets/filters/qingxin.svg';
import rixi from '../assets/filters/filter_rixi.png';
import rixiIcon from '../assets/filters/rixi.svg';
import weimei from '../assets/filters/filter_weimei.png';
import weimeiIcon from '../assets/filters/weimei.svg';
import xiangfen from '../assets/filters/filter_xiangfen.png';
import xiangfenIcon from '../assets/filters/xiangfen.svg';
import yinghong from '../assets/filters/filter_yinghong.png';
import yinghongIcon from '../assets/filters/yinghong.svg';
import yuanqi from '../assets/filters/filter_yuanqi.png';
import yuanqiIcon from '../assets/filters/yuanqi.svg';
import yunshang from '../assets/filters/filter_yunshang.png';
import yunshangIcon from '../assets/filters/yunshang.svg';

/** `tools/filters.mjs` makes the pictures. */
export const FILTERS = [
  { name: '原圖', filter: null, icon: original },
  { name: '標準', filter: biaozhun, icon: biaozhunIcon },
  { name: '美白', filter: white, icon: whiteIcon },
  { name: '白蘭', filter: bailan, icon: bailanIcon },
  { name: '超脫', filter: chaotuo, icon: chaotuoIcon },
  { name: '純真', filter: chunzhen, icon: chunzhenIcon },
  { name: '粉嫩', filter: fennen, icon: fennenIcon },
  { name: '懷舊', filter: huaijiu, icon: huaijiuIcon },
  { name: '藍調', filter: landiao, icon: landiaoIcon },
  { name: '浪漫', filter: langman, icon: langmanIcon },
  { name: '晴朗', filter: qingliang, icon: qingliangIcon },
  { name: '清新', filter: qingxin, icon: qingxinIcon },
  { name: '日系', filter: rixi, icon: rixiIcon },
  { name: '唯美', filter: weimei, icon: weimeiIcon },
  { name: '香氛', filter: xiangfen, icon: xiangfenIcon },
  { name: '櫻紅', filter: yinghong, icon: yinghongIcon },
  { name: '元氣', filter: yuanqi, icon: yuanqiIcon },
  { name: '雲裳', filter: yunshang, icon: yunshangIcon },
];
