import { useEffect, useEffectEvent, useRef } from 'react';
import { Toast } from '#/components';
import { handlePay } from '#/features/payment';
import { onWeChatResponse, type WeChatResponse } from '#/platform/wechat';
import { type PaymentWay, WECHAT } from '#/utils/constants';

/** The services need this long to book a payment. */
const BOOKING_TIME = 3000;

/** Two asks of a page within this time are one double tap, not two orders. */
const DOUBLE_TAP = 500;

/** Pays for blind boxes. The page hears of each payment when it is booked; of one by WeChat a second time. */
export function useBoxPay(tellPage: () => void) {
  const lastAsk = useRef(0);

  function onPayResult() {
    Toast.showLoading();
    setTimeout(() => {
      tellPage();
      Toast.hide();
    }, BOOKING_TIME);
  }

  const onResponse = useEffectEvent(({ errCode }: WeChatResponse) => {
    if (errCode === 0) onPayResult();
    else if (errCode === -2) Toast.showWarn('沒有完成支付');
    else Toast.showInfo('支付失敗');
  });
  useEffect(() => onWeChatResponse((response) => onResponse(response)), []);

  return function handleBoxPay(payload: unknown) {
    const now = Date.now();
    if (now - lastAsk.current < DOUBLE_TAP) return;
    lastAsk.current = now;
    const { BoxesId = 0, channel } = payload as { BoxesId?: number; channel?: string };
    const way = channel === 'wxpay' ? WECHAT : (channel as PaymentWay);
    // The payment service tells the user what went wrong.
    handlePay(way, { BoxesId, Kind: 3 }).then(onPayResult, () => {});
  };
}
