import { buildConfig } from '#/config/buildConfig';
import { getWXPayParams, registerWeChat } from '#/features/wechat';
import type { Charge, WechatCharge } from '#/net/contract/orders';
import { canOpenAddress, openAddress } from '#/platform/connections/links';
import { device } from '#/platform/device/device';
import { reportError } from '#/platform/reportError';
import { AliPay } from '#/platform/vendors/alipay';
import { wechat, type WeChatOrder } from '#/platform/vendors/wechat';
import { checkConfigured } from '#/utils/app/checkConfigured';
import { notices } from '#/utils/notices';
import { ALIPAY, BALANCE, type PaymentWay, WECHAT } from '#/utils/paymentWays';
import type { PaymentOutcome } from './outcome';

type AppWay = typeof WECHAT | typeof ALIPAY;

const WECHAT_CANCELLED = -2;
const ALIPAY_PAID = 9000;
/** Alipay's result codes for payments whose result is not known yet. */
const ALIPAY_UNDECIDED = [8000, 6004];

async function WxPay(order: WeChatOrder) {
  await registerWeChat('payment');
  return wechat.pay(order);
}

async function handleGoToDownload({ type }: { type: AppWay }) {
  const app = buildConfig.PAYMENT_APPS[type];
  const address =
    device.os === 'ios' ? `https://apps.apple.com/app/id${app.appStoreId}` : `market://details?id=${app.package}`;
  if (await canOpenAddress(address)) await openAddress(address);
  else notices.showError('無法在您的設備上打開應用商店');
}

function offerDownload(way: AppWay, name: string) {
  notices.alert('系統提示', `請先安裝${name}客戶端`, [
    { text: '取消', style: 'cancel' },
    { text: '去下載', onPress: () => void handleGoToDownload({ type: way }) },
  ]);
}

/** Installed Alipay apps: 0 none, 1 mainland, 2 Hong Kong, 3 both. */
async function getAliPayInstalled() {
  try {
    const hasMainland = (await canOpenAddress('alipay://')) || (await canOpenAddress('alipays://'));
    const hasHongKong = await canOpenAddress('alipayhk://');
    return (hasMainland ? 1 : 0) + (hasHongKong ? 2 : 0);
  } catch (error) {
    reportError(error);
    return 0;
  }
}

async function findChannel(way: PaymentWay) {
  if (way === BALANCE) return 'balance';
  if (way === WECHAT) {
    if (!checkConfigured('wechat')) return undefined;
    if (await wechat.isInstalled().catch(reportError)) return 'eft_wechat_hk';
    offerDownload(way, '微信');
  }
  if (way === ALIPAY) {
    const installed = await getAliPayInstalled();
    if (installed) return installed === 1 ? 'eft_alipay_cn' : 'eft_alipay_hk';
    offerDownload(way, '支付寶');
  }
  return undefined;
}

/** The services' name for a payment method. Undefined for PayPal, and, after telling the user, without its app. */
export const getChannel = (way: PaymentWay) => notices.showLoadingWhile(() => findChannel(way));

/** `unanswered`: the user has returned by the app switcher, perhaps after paying. */
type Status = Exclude<PaymentOutcome['status'], 'refused'> | 'unanswered';

async function payInWeChat(charge: WechatCharge): Promise<Status> {
  // Undefined if WeChat has not opened; without a code if the user has returned without an answer.
  const answer = await WxPay(getWXPayParams(charge)).catch(reportError);
  if (answer?.errCode === 0) return 'paid';
  if (answer && answer.errCode === undefined) return 'unanswered';
  if (answer?.errCode === WECHAT_CANCELLED) notices.showWarn('沒有完成支付');
  else notices.showError('支付失敗');
  return 'cancelled';
}

async function payInAlipay(order: string): Promise<Status> {
  try {
    const answer = await AliPay(order);
    if (!answer) return 'unanswered';
    const status = Number(answer.resultStatus);
    if (status === ALIPAY_PAID) return 'paid';
    if (ALIPAY_UNDECIDED.includes(status)) return 'unknown';
    notices.showError('沒有完成支付');
  } catch (error) {
    notices.showError(`支付异常：${error instanceof Error ? error.message : error}`);
  }
  return 'cancelled';
}

/** Opens the payment app to which the credentials belong. */
export const payInApp = (charge: Charge) => (typeof charge === 'string' ? payInAlipay(charge) : payInWeChat(charge));
