import { Alert, Toast } from '#/components';
import { buildConfig } from '#/config/buildConfig';
import { navigationRef, toNavigate } from '#/navigation';
import type { PaymentRequest } from '#/net/contract/wallet';
import { currentLogin } from '#/net/session';
import { reportError } from '#/platform/reportError';
import { BOOKING_TIME } from '#/store/deeds';
import { PAYPAL } from '#/utils/paymentWays';
import { endAsRefused, loadEvidence, type PaymentOptions, type PaymentOutcome } from './outcome';
import { payAlone } from './payAlone';
import { credentialsOf, orderAtMain } from './payment';
import { payOnce } from './payOnce';
import { purchaseOf } from './purchases';

/** Returns the page for a PayPal payment; '' when the service's answer is incomplete. Shows and rethrows failures. */
export async function handlePaypal(body: PaymentRequest) {
  try {
    const { clientId, currency, paypalId } = credentialsOf(await Toast.showLoadingWhile(() => orderAtMain(body))) ?? {};
    if (!clientId || !currency || !paypalId) return '';
    // Web views open this page only for payments of the app (see `isPayPage`): a link could hold somebody else's bill.
    return `${buildConfig.H5_PREFIX}/paypal?${new URLSearchParams({ clientId, currency, paypalId })}`;
  } catch (failure) {
    endAsRefused(failure);
    throw failure;
  }
}

interface PageOptions extends PaymentOptions {
  /** Called when the user closes the page with its button, whether or not the payment was made. */
  onClose?: () => void;
}

/** Opens the PayPal page; the result is read from the addresses to which it navigates. */
function payOnPage(uri: string, { onClose, reload }: PageOptions) {
  const login = currentLogin();
  return new Promise<PaymentOutcome>((resolve) => {
    let isPaid = false;
    function callback(address?: string) {
      // The page's close button passes no address.
      if (!address) return onClose?.();
      // The payment has not ended: the user can try again on the page.
      if (address.includes('payment_error')) Toast.showError('支付失敗');
      if (!address.includes('payment_success')) return;
      isPaid = true;
      Toast.showSuccess('支付成功');
      loadEvidence(reload);
      resolve({ status: 'paid' });
    }
    toNavigate('webviewPay', { source: { uri }, callback });
    // The page has no event for the back button, so the navigation state is observed.
    const stopListening = navigationRef.addListener('state', () => {
      if (navigationRef.getRootState()?.routes.some(({ name }) => name === 'webviewPay')) return;
      stopListening();
      if (isPaid) return;
      resolve({ status: 'cancelled' });
      // The user may have paid just before leaving the page.
      setTimeout(() => login.isCurrent() && loadEvidence(reload), BOOKING_TIME);
    });
  });
}

export const payByPaypal = async (body: PaymentRequest, options: PageOptions = {}): Promise<PaymentOutcome> =>
  (await payAlone(() => payOnce(purchaseOf(body), () => pay(body, options), options))) ?? { status: 'cancelled' };

async function pay(body: PaymentRequest, options: PageOptions): Promise<PaymentOutcome> {
  const uri = await handlePaypal({ ...body, Channel: PAYPAL }).catch(reportError);
  if (uri) return payOnPage(uri, options);
  // After a failure `uri` is undefined, and the user has been told already.
  if (uri === '') Alert.alert('系統提示', 'paypal支付跳轉異常，請稍後再試', [{ text: '關閉' }]);
  return { status: 'refused' };
}
