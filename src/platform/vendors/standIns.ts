import { sandboxAddress } from '../connections/sandboxAddress';
import type { AlipayAnswer } from './alipay';
import type { GoogleAccount } from './googleSignIn';
import type { OutsideShopPage } from './outsideShop';
import type { WeChatCard, WeChatOrder } from './wechat';

/** Requests to other apps and services. For each, a page of the sandbox, "/outside/" + name, offers the outcomes. */
export interface StandIns {
  /** All requests to WeChat also contain the `appId` under which this app is registered. */
  'wechat/pay': { ask: WeChatOrder & WeChatApp; answer: { errCode: number } };
  'wechat/share': { ask: WeChatCard & WeChatApp; answer: { errCode: number } };
  /** `order` is the text signed by the shop. */
  'alipay/pay': { ask: { order: string }; answer: AlipayAnswer };
  'google/sign-in': { ask: { webClientId: string }; answer: GoogleAccount };
  'apple/sign-in': { ask: { scopes: ('email' | 'fullName')[] }; answer: Omit<AppleAccount, 'isAuthorized'> };
  shop: { ask: OutsideShopPage; answer: Record<string, never> };
  share: { ask: AppShare; answer: Record<string, never> };
}

interface WeChatApp {
  appId: string;
}

export interface AppleAccount {
  user: string;
  /** A JWT with the claims `sub` and, if the user shares it, `email`. */
  identityToken: string;
  /** `false` when the user has revoked this app's access. */
  isAuthorized: boolean;
}

export interface AppShare {
  app: 'facebook' | 'whatsapp';
  title: string;
  message: string;
  url: string;
  whatsAppNumber?: string;
}

/**
 * The page reads its request as JSON from the query parameter "ask". It answers by opening `returnTo` with the query
 * parameter "answer" (JSON) or, without `returnTo`, by posting { answer } to its parent window. No answer means that
 * the page was closed.
 */
export function standInPage(app: keyof StandIns, ask: object, returnTo?: string) {
  const query = new URLSearchParams({ ask: JSON.stringify(ask), ...(returnTo && { returnTo }) });
  return `${sandboxAddress}/outside/${app}?${query}`;
}
