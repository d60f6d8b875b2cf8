import { Alert, Toast } from '#/components';
import type { PaymentRequest } from '#/net/contract/wallet';
import { currentLogin } from '#/net/session';
import { ignoreError } from '#/platform/ignoreError';
import { PAYPAL } from '#/utils/constants';
import { navigationRef, toNavigate } from '#/navigation';
import { loadEvidence, type PaymentOptions, type PaymentOutcome } from './outcome';
import { handlePaypal } from './payment';

interface PageOptions extends Pick<PaymentOptions, 'reload'> {
  /** The user leaves the page by its close button, paid or not. */
  onClose?: () => void;
}

/** The service hears of a payment that was on its way when the page was left. */
const UNTIL_SERVICE_KNOWS = 3000;

/** Shows the PayPal page; the addresses that it reaches tell how it went. */
function payOnPage(uri: string, { onClose, reload }: PageOptions) {
  const login = currentLogin();
  return new Promise<PaymentOutcome>((resolve) => {
    let isPaid = false;
    function callback(address?: string) {
      if (!address) return onClose?.();
      if (address.includes('payment_error')) Toast.showError('支付失敗');
      if (!address.includes('payment_success')) return;
      isPaid = true;
      Toast.showSuccess('支付成功');
      loadEvidence(reload);
      resolve({ status: 'paid', answer: undefined });
    }
    toNavigate('webviewPay', { source: { uri }, callback });
    // The page does not tell when it is left by the back arrow.
    const stopListening = navigationRef.addListener('state', () => {
      if (navigationRef.getRootState()?.routes.some(({ name }) => name === 'webviewPay')) return;
      stopListening();
      resolve({ status: 'cancelled' });
      if (!isPaid) setTimeout(() => login.isCurrent() && loadEvidence(reload), UNTIL_SERVICE_KNOWS);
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
