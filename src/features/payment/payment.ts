import { payByAlipay } from '#/platform/alipay';
import { device } from '#/platform/device';
import { canOpenAddress, openAddress } from '#/platform/links';
import { wechat } from '#/platform/wechat';
import { ALIPAY, BALANCE, type PaymentWay, WECHAT } from '#/utils/constants';
import { notices } from '#/utils/notices';
import { getWXPayParams } from '#/features/wechat';
import { buildConfig } from '#/config/buildConfig';
import type { Charge, WechatCharge } from '#/net/contract/orders';
import type { PaymentRequest } from '#/net/contract/wallet';
import { postPaySelfOrders, postRechargeBalance, postRechargePay } from '#/net/endpoints/orders';
import { postPayment } from '#/net/endpoints/wallet';
import { expectSuccess } from '#/net/returnCodes';

// The pay calls of the two kits.
export const AliPay = payByAlipay;
export const WxPay = wechat.pay;

/** Opens the store page of WeChat or Alipay. */
export async function handleGoToDownload({ type }: { type: PaymentWay }) {
  const app = buildConfig.PAYMENT_APPS[type === WECHAT ? WECHAT : ALIPAY];
  const address =
    device.os === 'ios' ? `https://apps.apple.com/app/id${app.appStoreId}` : `market://details?id=${app.package}`;
  if (await canOpenAddress(address)) await openAddress(address);
  else notices.showError('無法在您的設備上打開應用商店');
}

function offerDownload(type: PaymentWay, name: string) {
  notices.hide();
  notices.alert('系統提示', `請先安裝${name}客戶端`, [
    { text: '取消', style: 'cancel' },
    { text: '去下載', onPress: () => void handleGoToDownload({ type }) },
  ]);
}

/** 0 no Alipay app, 1 the mainland one, 2 the one of Hong Kong, 3 both. */
export async function getAliPayInstalled() {
  try {
    const hasMainland = (await canOpenAddress('alipay://')) || (await canOpenAddress('alipays://'));
    const hasHongKong = await canOpenAddress('alipayhk://');
    return (hasMainland ? 1 : 0) + (hasHongKong ? 2 : 0);
  } catch {
    return 0;
  }
}

/** What the services call a way to pay; fails without a reason when the phone cannot pay that way. */
async function getChannel(way: PaymentWay): Promise<string> {
  notices.showLoading();
  if (way === BALANCE) return 'balance';
  if (way === WECHAT) {
    if (await wechat.isInstalled()) return 'eft_wechat_hk';
    offerDownload(way, '微信');
  }
  if (way === ALIPAY) {
    const installed = await getAliPayInstalled();
    if (installed) return installed === 1 ? 'eft_alipay_cn' : 'eft_alipay_hk';
    offerDownload(way, '支付寶');
  }
  return Promise.reject();
}

async function isPaidByWeChat(charge: WechatCharge) {
  const { errCode } = await WxPay(getWXPayParams(charge)).catch(() => ({ errCode: -1 }));
  if (errCode === 0) notices.showSuccess('支付成功');
  else notices.showError('支付失敗');
  return errCode === 0;
}

async function isPaidByAlipay(order: string) {
  try {
    const { resultStatus } = await AliPay(order);
    if (Number(resultStatus) === 9000) return true;
    notices.showError('沒有完成支付');
  } catch (error) {
    notices.showError(`支付异常：${error instanceof Error ? error.message : error}`);
  }
  return false;
}

/** Runs the payment app. Only a payment that went through completes; all else ends with the toast. */
async function handleResponse(charge: Charge) {
  const isPaid = await (typeof charge === 'string' ? isPaidByAlipay(charge) : isPaidByWeChat(charge));
  if (!isPaid) await new Promise(() => {});
}

const credentialsOf = (data = '{}') => (JSON.parse(data) ?? {}).credentials;

/** Tells the user when an answer was lost or cannot be read; of a refusal the client has told already. */
const tellingFailure =
  <Args extends unknown[], Answer>(pay: (...args: Args) => Promise<Answer>) =>
  (...args: Args) =>
    pay(...args).catch((error: unknown) => {
      if (error instanceof Error) notices.showError('支付失敗');
      throw error;
    });

/** Pays the main service: VIP, videos, blind boxes, gold coins. */
export const handlePay = tellingFailure(async (way: PaymentWay, body: PaymentRequest) => {
  const Channel = await getChannel(way);
  const answer = await postPayment({ body: { Channel, ...body } });
  if (way !== BALANCE) await handleResponse(credentialsOf(answer.Data));
  return answer;
});

/** Gives the page on which PayPal is paid, or an empty text when the service sent too little for it. */
export const handlePaypal = tellingFailure(async (body: PaymentRequest) => {
  const { Data } = expectSuccess(await postPayment({ body }));
  const { clientId, currency, paypalId } = credentialsOf(Data) ?? {};
  if (!clientId || !currency || !paypalId) return '';
  return `${buildConfig.H5_PREFIX}/paypal?${new URLSearchParams({ clientId, currency, paypalId })}`;
});

/** Recharges the balance of the shop service. */
export const handlePayRechange = tellingFailure(async (way: PaymentWay, rechargeConfigId: number) => {
  const { orderId } = await postRechargeBalance({ body: { rechargeConfigId } });
  const Channel = await getChannel(way);
  const { charge } = await postRechargePay({ body: { orderId, Channel } });
  if (way !== BALANCE) await handleResponse(charge);
});

/** Pays orders of the mall. */
export const handlePayProduct = tellingFailure(async (way: PaymentWay, body: { orderIds: number[] }) => {
  const channel = await getChannel(way);
  const { charge } = await postPaySelfOrders({ body: { ...body, channel } });
  if (way !== BALANCE) await handleResponse(charge);
});
