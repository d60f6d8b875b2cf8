import { Alert, Toast } from '#/components';
import type { PaymentRequest } from '#/net/contract/wallet';
import { ignoreError } from '#/platform/ignoreError';
import { PAYPAL } from '#/utils/constants';
import { navigationRef, toNavigate } from '#/utils/navigation';
import type { PaymentOutcome } from './outcome';
import { handlePaypal } from './payment';

interface PageOptions {
  /** The user leaves the page by its close button, paid or not. */
  onClose?: () => void;
}

/** Shows the PayPal page; the addresses that it reaches tell how it went. */
function payOnPage(uri: string, { onClose }: PageOptions) {
  return new Promise<PaymentOutcome>((resolve) => {
    function callback(address?: string) {
      if (!address) return onClose?.();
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

/** Pays the main service with PayPal. */
export async function payByPaypal(body: PaymentRequest, options: PageOptions = {}): Promise<PaymentOutcome> {
  const uri = await handlePaypal({ ...body, Channel: PAYPAL }).catch(ignoreError);
  if (uri) return payOnPage(uri, options);
  if (uri === '') Alert.alert('系統提示', 'paypal支付跳轉異常，請稍後再試', [{ text: '關閉' }]);
  return { status: 'refused' };
}
