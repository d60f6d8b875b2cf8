import { canOpenAddress } from '../connections/links';
import { openStandIn } from './standIn';
import type { WeChat, WeChatCard, WeChatResponse } from './wechat';

const CANCELLED = { errCode: -2 };

let appId = '';
const payListeners = new Set<(response: WeChatResponse) => void>();

const share = async (card: WeChatCard) => (await openStandIn('wechat/share', { ...card, appId })) ?? CANCELLED;

export const wechat: WeChat = {
  async registerApp(id) {
    appId = id;
  },
  isInstalled: () => canOpenAddress('weixin://'),
  async pay(order) {
    const { errCode } = (await openStandIn('wechat/pay', { ...order, appId })) ?? CANCELLED;
    payListeners.forEach((listener) => listener({ type: 'PayReq.Resp', errCode }));
    return { errCode };
  },
  signIn: async () => ({ errCode: 0, code: 'sandbox' }),
  share,
  shareImage: ({ imageUrl, scene }) => share({ title: '圖片', webpageUrl: '', thumbImageUrl: imageUrl, scene }),
};

export function onWeChatResponse(listener: (response: WeChatResponse) => void) {
  payListeners.add(listener);
  return () => void payListeners.delete(listener);
}
