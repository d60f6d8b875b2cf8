import type { PaymentRequest } from '#/net/contract/wallet';
import { handlePay, handlePaypal } from './payment';
import { PAYPAL } from '#/utils/constants';
import { toNavigate } from '#/utils/navigation';
import { Alert, Toast } from '#/components';
import { ActionSheetPay } from './ActionSheetPay';

/** Shows the PayPal page; the addresses that it reaches tell how it went. */
async function payOnPage(body: PaymentRequest) {
  const uri = await handlePaypal({ ...body, Channel: PAYPAL });
  if (!uri) {
    Alert.alert('系統提示', 'paypal支付跳轉異常，請稍後再試', [{ text: '關閉' }]);
    return Promise.reject();
  }
  return new Promise<void>((resolve) => {
    function callback(address = '') {
      if (address.includes('payment_error')) Toast.showError('支付失敗');
      if (!address.includes('payment_success')) return;
      Toast.showSuccess('支付成功');
      resolve();
    }
    toNavigate('webviewPay', { source: { uri }, callback });
  });
}

/** Lets the user pay for one video, in a way of their choice. Who backs out leaves the caller waiting. */
export async function handleChargeImmediatePayment({ VideoID }: { VideoID: number }) {
  const { id: way } = await ActionSheetPay().catch(() => new Promise<never>(() => {}));
  const body = { VideoID, Kind: 2 } as const;
  return way === PAYPAL ? payOnPage(body) : handlePay(way, body);
}
