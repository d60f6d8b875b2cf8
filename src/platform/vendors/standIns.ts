import type { GoogleAccount } from './googleSignIn';
import type { OutsideShopPage } from './outsideShop';
import type { WeChatCard, WeChatOrder, WeChatPicture } from './wechat';

/**
 * Outside apps and services. The sandbox plays each of them with a page at
 * "/outside/" + name, where a person chooses the outcome.
 */
export interface StandIns {
  /** Every request of WeChat also names the `appId` that the app has registered with. */
  'wechat/pay': { ask: WeChatOrder & WeChatApp; answer: { errCode: number } };
  'wechat/sign-in': { ask: { scope: string } & WeChatApp; answer: { errCode: number; code?: string } };
  'wechat/share': { ask: WeChatCard & WeChatApp; answer: { errCode: number } };
  'wechat/share-image': { ask: WeChatPicture & WeChatApp; answer: { errCode: number } };
  /** `order` is the text that the shop signed. `resultStatus` "9000" is paid, "6001" given up, "4000" failed. */
  'alipay/pay': { ask: { order: string }; answer: { resultStatus: string; memo?: string } };
  'google/sign-in': { ask: { webClientId: string }; answer: GoogleAccount };
  'apple/sign-in': { ask: { scopes: ('email' | 'fullName')[] }; answer: AppleAccount };
  shop: { ask: OutsideShopPage; answer: Record<string, never> };
  share: { ask: AppShare; answer: Record<string, never> };
}

interface WeChatApp {
  appId: string;
}

export interface AppleAccount {
  user: string;
  /** A JWT with the claims `sub` and, when the person shares it, `email`. */
  identityToken: string;
  /** False when the person has withdrawn the app's access since. */
  isAuthorized?: boolean;
}

export interface AppShare {
  app: 'facebook' | 'whatsapp';
  title: string;
  message: string;
  url: string;
  whatsAppNumber?: string;
}

/**
 * The page reads its request from the query field "ask" (JSON). It hands its answer back by opening `returnTo` with the
 * query field "answer" (JSON) or, without `returnTo`, by posting { answer } to its parent window. No answer: closed.
 */
export function standInPage(home: string, app: keyof StandIns, ask: object, returnTo?: string) {
  const query = new URLSearchParams({ ask: JSON.stringify(ask), ...(returnTo && { returnTo }) });
  return `${home}/outside/${app}?${query}`;
}
