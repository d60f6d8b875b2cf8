import { buildConfig } from '#/config/buildConfig';
import type { WechatCharge } from '#/net/contract/orders';
import { pause } from '#/platform/pause';
import { reportError } from '#/platform/reportError';
import { wechat, type WeChatOrder } from '#/platform/vendors/wechat';
import { checkConfigured } from '#/utils/app/checkConfigured';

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

type SignIn = Awaited<ReturnType<typeof wechat.signIn>>;

/** Signs in to WeChat; the second argument is ignored. `onResult` is called only for a sign-in that has succeeded. */
export async function WXLogin(onResult: (answer: SignIn) => void, _: unknown, onError: (message: string) => void) {
  if (!checkConfigured('wechat')) return;
  if (!(await wechat.isInstalled())) return onError('請先安裝微信客戶端再進行登錄');
  await registerWeChat('social');
  const answer = await wechat.signIn('snsapi_userinfo').catch(reportError);
  if (answer?.errCode === 0) onResult(answer);
}

/** The SDK takes only texts, but services may send numbers. A missing value becomes '', which the SDK refuses. */
const asText = (value?: string | number) => String(value ?? '');

/** Converts a service's payment credentials to the format of the WeChat SDK. */
export const getWXPayParams = (credentials: WechatCharge): WeChatOrder => ({
  nonceStr: asText(credentials.noncestr),
  package: 'Sign=WXPay',
  partnerId: asText(credentials.partnerid),
  prepayId: asText(credentials.prepayid),
  sign: asText(credentials.sign),
  timeStamp: asText(credentials.timestamp),
});
