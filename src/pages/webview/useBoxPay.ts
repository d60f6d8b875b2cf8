import { useEffect, useEffectEvent } from 'react';
import { Toast, useLocked } from '#/components';
import { handlePay, whileBooked } from '#/features/payment';
import { onWeChatResponse, type WeChatResponse } from '#/platform/vendors/wechat';
import { type PaymentWay, WECHAT } from '#/utils/constants';
import { useStackNavigation } from '#/navigation';

/** Milliseconds until the service has registered a payment. */
const BOOKING_TIME = 3000;

interface BoxPage {
  tellPage: () => void;
  /** Reloads the page when it is unknown whether a payment succeeded, so that the page asks the service. */
  reload: () => void;
}

/** Pays for blind boxes and tells the web page when a payment is registered. For WeChat, the page is told twice. */
export function useBoxPay({ tellPage, reload }: BoxPage) {
  const navigation = useStackNavigation();
  const onPayResult = () => whileBooked(BOOKING_TIME, tellPage);

  const onResponse = useEffectEvent(({ errCode }: WeChatResponse) => {
    // Ignores payments made on other screens.
    if (errCode === 0 && navigation.isFocused()) void onPayResult();
  });
  useEffect(() => onWeChatResponse((response) => onResponse(response)), []);

  // Locked, because the web page can be tapped through the loading overlay, which would create a second order.
  return useLocked(async (payload: unknown) => {
    const { BoxesId = 0, channel } = payload as { BoxesId?: number; channel?: string };
    const way = channel === 'wxpay' ? WECHAT : (channel as PaymentWay);
    const { status } = await handlePay(way, { BoxesId, Kind: 3 }, { reload });
    if (status === 'paid' && (await onPayResult())) Toast.showSuccess('支付成功');
  });
}
