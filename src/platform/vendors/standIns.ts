import { sandboxAddress } from '../connections/sandboxAddress';
import type { AlipayAnswer } from './alipay';
import type { AppleAccount } from './appleSignIn';
import type { AppShare } from './appShare';
import type { GoogleAccount } from './googleSignIn';
import type { OutsideShopPage } from './outsideShop';
import type { WeChatCard, WeChatOrder } from './wechat';

/** Requests to other apps and services. For each, a page of the sandbox, "/outside/" + name, offers the outcomes. */
export interface StandIns {
  /** All requests to WeChat also contain the `appId` under which this app is registered. */
  'wechat/pay': { ask: WeChatOrder & { appId: string }; answer: { errCode: number } };
  'wechat/share': { ask: WeChatCard & { appId: string }; answer: { errCode: number } };
  /** `order` is the text signed by the shop. */
  'alipay/pay': { ask: { order: string }; answer: AlipayAnswer };
  'google/sign-in': { ask: { webClientId: string }; answer: GoogleAccount };
  'apple/sign-in': { ask: { scopes: ('email' | 'fullName')[] }; answer: Omit<AppleAccount, 'isAuthorized'> };
  shop: { ask: OutsideShopPage; answer: Record<string, never> };
  share: { ask: AppShare; answer: Record<string, never> };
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
