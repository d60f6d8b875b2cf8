import { useEffect, useEffectEvent } from 'react';
import { Toast, useLocked } from '#/components';
import { handlePay, whileBooked } from '#/features/payment';
import { onWeChatResponse, type WeChatResponse } from '#/platform/vendors/wechat';
import { type PaymentWay, WECHAT } from '#/utils/constants';
import { useStackNavigation } from '#/navigation';

/** The services need this long to book a payment. */
const BOOKING_TIME = 3000;

interface BoxPage {
  tellPage: () => void;
  /** Lets the page ask the service itself, when nobody knows whether the payment went through. */
  reload: () => void;
}

/** Pays for blind boxes. The page hears of each payment when it is booked; of one by WeChat a second time. */
export function useBoxPay({ tellPage, reload }: BoxPage) {
  const navigation = useStackNavigation();
  const onPayResult = () => whileBooked(BOOKING_TIME, tellPage);

  const onResponse = useEffectEvent(({ errCode }: WeChatResponse) => {
    // What is paid on a screen that the page has opened does not concern it.
    if (errCode === 0 && navigation.isFocused()) void onPayResult();
  });
  useEffect(() => onWeChatResponse((response) => onResponse(response)), []);

  // A page's taps also arrive under the loading layer, and two of them are one order.
  return useLocked(async (payload: unknown) => {
    const { BoxesId = 0, channel } = payload as { BoxesId?: number; channel?: string };
    const way = channel === 'wxpay' ? WECHAT : (channel as PaymentWay);
    const { status } = await handlePay(way, { BoxesId, Kind: 3 }, { reload });
    if (status === 'paid' && (await onPayResult())) Toast.showSuccess('支付成功');
  });
}
