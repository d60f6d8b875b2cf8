import { canOpenAddress } from '../connections/links';
import { openStandIn } from './standIn';
import type { StandIns } from './standIns';
import type { WeChat, WeChatResponse } from './wechat';

type Call = 'wechat/pay' | 'wechat/share';

let appId = '';
const payListeners = new Set<(response: WeChatResponse) => void>();

const call = async <Name extends Call>(name: Name, ask: Omit<StandIns[Name]['ask'], 'appId'>) =>
  (await openStandIn(name, { ...ask, appId } as StandIns[Name]['ask'])) ?? { errCode: -2 };

export const wechat: WeChat = {
  async registerApp(id) {
    appId = id;
  },
  isInstalled: () => canOpenAddress('weixin://'),
  async pay(order) {
    const { errCode } = await call('wechat/pay', order);
    payListeners.forEach((listener) => listener({ type: 'PayReq.Resp', errCode }));
    return { errCode };
  },
  signIn: async () => ({ errCode: 0, code: 'sandbox' }),
  share: (card) => call('wechat/share', card),
  shareImage: ({ imageUrl, scene }) =>
    call('wechat/share', { title: '圖片', webpageUrl: '', thumbImageUrl: imageUrl, scene }),
};

/** Calls the listener with the result of every WeChat payment. */
export function onWeChatResponse(listener: (response: WeChatResponse) => void) {
  payListeners.add(listener);
  return () => void payListeners.delete(listener);
}
