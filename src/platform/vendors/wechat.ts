import { notBundled } from './notBundled';

export interface WeChatOrder {
  partnerId: string;
  prepayId: string;
  nonceStr: string;
  timeStamp: string;
  package: string;
  sign: string;
}

/** Content shared to a chat (scene 0) or to Moments (scene 1): a web page, or a mini program when `userName` is set. */
export interface WeChatCard {
  title: string;
  description?: string;
  thumbImageUrl?: string;
  webpageUrl: string;
  scene?: 0 | 1;
  userName?: string;
  path?: string;
}

export interface WeChatResponse {
  type: 'PayReq.Resp';
  errCode: number;
}

/** `errCode`: 0 success, -2 cancelled, also when the user has returned without an answer of WeChat. */
export interface WeChat {
  /** The universal link with which WeChat returns to this app. */
  registerApp(id: string, universalLink: string): Promise<void>;
  isInstalled(): Promise<boolean>;
  pay(order: WeChatOrder): Promise<{ errCode: number }>;
  /** The `code` is what the company's service needs to read the user's profile. */
  signIn(scope: 'snsapi_userinfo'): Promise<{ errCode: number; code?: string }>;
  share(card: WeChatCard): Promise<{ errCode: number }>;
  shareImage(picture: { imageUrl: string; scene: 0 | 1 }): Promise<{ errCode: number }>;
}

export const wechat: WeChat = {
  registerApp: async () => {},
  isInstalled: async () => false,
  pay: notBundled,
  signIn: notBundled,
  share: notBundled,
  shareImage: notBundled,
};

/** Calls the listener with the result of every WeChat payment. */
export const onWeChatResponse = (_listener: (response: WeChatResponse) => void) => () => {};
