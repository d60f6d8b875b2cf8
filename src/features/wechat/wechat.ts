import { buildConfig } from '#/config/buildConfig';
import type { WechatCharge } from '#/net/contract/orders';
import { ignoreError } from '#/platform/ignoreError';
import { type WeChatCard, type WeChatOrder, wechat } from '#/platform/vendors/wechat';
import { hasVendor } from '#/utils/app/hasVendor';
import { notices } from '#/utils/notices';
import { pause } from '#/utils/time/pause';

type SignInAnswer = Awaited<ReturnType<typeof wechat.signIn>>;

/** Milliseconds to wait after registering, since the SDK does not report when it is ready. */
const REGISTRATION_TIME = 100;

/**
 * Registers one of the company's two WeChat apps: one is for payments, the other one for everything else. Only the last
 * registration is active.
 */
export async function registerWeChat(purpose: 'payment' | 'social', universalLink = buildConfig.WX_UNIVERSAL_LINK) {
  void wechat.registerApp(purpose === 'payment' ? buildConfig.WX_PAY_APPID : buildConfig.WX_APPID, universalLink);
  await pause(REGISTRATION_TIME);
}

export async function WXLogin(
  onResult: (answer: SignInAnswer) => void,
  _: unknown,
  onError: (message: string) => void,
) {
  if (!hasVendor('wechat')) return;
  if (!(await wechat.isInstalled())) return onError('請先安裝微信客戶端再進行登錄');
  await registerWeChat('social');
  const answer = await wechat.signIn('snsapi_userinfo').catch(ignoreError);
  if (answer) onResult(answer);
}

/** Shares a link to a WeChat chat or to Moments. */
export async function WXShare(card: WeChatCard, target: 'session' | 'timeline' = 'session', onDone?: () => void) {
  if (!hasVendor('wechat')) return;
  if (!(await wechat.isInstalled())) return notices.showWarn('請先安裝微信客戶端再進行分享');
  await registerWeChat('social');
  const answer = await wechat.share({ ...card, scene: target === 'timeline' ? 1 : 0 }).catch(ignoreError);
  if (answer?.errCode === 0) onDone?.();
}

/** Converts the main service's payment credentials to the format of the WeChat SDK. */
export const getWXPayParams = (credentials: WechatCharge): WeChatOrder => ({
  nonceStr: credentials.noncestr,
  package: 'Sign=WXPay',
  partnerId: credentials.partnerid,
  prepayId: credentials.prepayid,
  sign: credentials.sign,
  timeStamp: credentials.timestamp,
});
