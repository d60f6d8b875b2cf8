import { canOpenAddress } from '../connections/links';
import { openStandIn } from './standIn';
import type { StandIns, WeChatCard, WeChatOrder, WeChatPicture } from './standIns';

type Call = 'wechat/pay' | 'wechat/sign-in' | 'wechat/share' | 'wechat/share-image';

export interface WeChatResponse {
  type: 'PayReq.Resp';
  errCode: number;
}

let appId = '';
const payListeners = new Set<(response: WeChatResponse) => void>();

const call = async <Name extends Call>(name: Name, ask: Omit<StandIns[Name]['ask'], 'appId'>) =>
  (await openStandIn(name, { ...ask, appId } as StandIns[Name]['ask'])) ?? { errCode: -2 };

/** WeChat's kit. An `errCode` of 0 is success, -2 given up. */
export const wechat = {
  /** WeChat calls the app back by its universal link. */
  async registerApp(id: string, _universalLink: string) {
    appId = id;
  },
  isInstalled: () => canOpenAddress('weixin://'),
  async pay(order: WeChatOrder) {
    const { errCode } = await call('wechat/pay', order);
    payListeners.forEach((listener) => listener({ type: 'PayReq.Resp', errCode }));
    return { errCode };
  },
  signIn: (scope: string): Promise<{ errCode: number; code?: string }> => call('wechat/sign-in', { scope }),
  share: (card: WeChatCard) => call('wechat/share', card),
  shareImage: (picture: WeChatPicture) => call('wechat/share-image', picture),
};

/** Hears the outcome of every WeChat payment. */
export function onWeChatResponse(listener: (response: WeChatResponse) => void) {
  payListeners.add(listener);
  return () => void payListeners.delete(listener);
}
