import { Alert, Toast } from '#/components';
import type { PaymentRequest } from '#/net/contract/wallet';
import { ignoreError } from '#/platform/ignoreError';
import { PAYPAL } from '#/utils/constants';
import { navigationRef, toNavigate } from '#/utils/navigation';
import { ActionSheetPay } from './ActionSheetPay';
import { type PaymentOptions, type PaymentOutcome, whenPaid } from './outcome';
import { handlePaypal, pay } from './payment';

/** Shows the PayPal page; the addresses that it reaches tell how it went. */
function payOnPage(uri: string) {
  return new Promise<PaymentOutcome>((resolve) => {
    function callback(address = '') {
      if (address.includes('payment_error')) Toast.showError('支付失敗');
      if (!address.includes('payment_success')) return;
      Toast.showSuccess('支付成功');
      resolve({ status: 'paid', answer: undefined });
    }
    toNavigate('webviewPay', { source: { uri }, callback });
    // The page does not tell when it is left by the back arrow.
    const stopListening = navigationRef.addListener('state', () => {
      if (navigationRef.getRootState()?.routes.some(({ name }) => name === 'webviewPay')) return;
      stopListening();
      resolve({ status: 'cancelled' });
    });
  });
}

async function payByPaypal(body: PaymentRequest): Promise<PaymentOutcome> {
  const uri = await handlePaypal({ ...body, Channel: PAYPAL }).catch(ignoreError);
  if (uri) return payOnPage(uri);
  if (uri === '') Alert.alert('系統提示', 'paypal支付跳轉異常，請稍後再試', [{ text: '關閉' }]);
  return { status: 'refused' };
}

/** Lets the user pay for one video, in a way of their choice. */
export async function payForVideo({ VideoID }: { VideoID: number }, options?: PaymentOptions): Promise<PaymentOutcome> {
  const way = await ActionSheetPay().catch(ignoreError);
  if (!way) return { status: 'cancelled' };
  const body = { VideoID, Kind: 2 } as const;
  return way.id === PAYPAL ? payByPaypal(body) : pay(way.id, body, options);
}

export const handleChargeImmediatePayment = (...args: Parameters<typeof payForVideo>) => whenPaid(payForVideo(...args));
