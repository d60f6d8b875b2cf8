import { buildConfig } from '#/config/buildConfig';
import type { WechatCharge } from '#/net/contract/orders';
import { ignoreError } from '#/platform/ignoreError';
import { type WeChatCard, type WeChatOrder, wechat } from '#/platform/vendors/wechat';
import { hasVendor } from '#/utils/app/hasVendor';
import { notices } from '#/utils/notices';
import { pause } from '#/utils/time/pause';

type SignInAnswer = Awaited<ReturnType<typeof wechat.signIn>>;

/** The SDK takes no call before it has registered, which it does not report. */
const REGISTRATION_TIME = 100;

/** The company has one WeChat app for payments and one for all else; the SDK acts as the one registered last. */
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

/** Shares a link card to a chat or to moments. */
export async function WXShare(card: WeChatCard, target: 'session' | 'timeline' = 'session', onDone?: () => void) {
  if (!hasVendor('wechat')) return;
  if (!(await wechat.isInstalled())) return notices.showWarn('請先安裝微信客戶端再進行分享');
  await registerWeChat('social');
  const answer = await wechat.share({ ...card, scene: target === 'timeline' ? 1 : 0 }).catch(ignoreError);
  if (answer?.errCode === 0) onDone?.();
}

/** The SDK's order from the credentials of the main service. */
export const getWXPayParams = (credentials: WechatCharge): WeChatOrder => ({
  nonceStr: credentials.noncestr,
  package: 'Sign=WXPay',
  partnerId: credentials.partnerid,
  prepayId: credentials.prepayid,
  sign: credentials.sign,
  timeStamp: credentials.timestamp,
});
