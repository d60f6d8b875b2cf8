import { Toast } from '#/components';
import { handlePay, payByPaypal, reloadLater, whileBooked } from '#/features/payment';
import { useRequest } from '#/loading';
import { useParams, useStackNavigation } from '#/navigation';
import { reduxUserInfoKestro } from '#/store/slices/omuReducer';
import { store } from '#/store/store';
import { type PaymentWay, PAYPAL } from '#/utils/paymentWays';

const MEMBERSHIP_BOOKING_TIME = 2000;

const reload = () => store.dispatch(reduxUserInfoKestro({ showError: false }));
const endOfMembership = () => store.getState().omuReducer.userInfo.VipExpire;

/** Returns a function that buys a membership. It then goes back if the opener has passed a `callback`. */
export function useVipPurchase() {
  const navigation = useStackNavigation();
  const { callback } = useParams('vip') ?? {};
  // An earlier payment may have been booked since the user's record was loaded.
  useRequest(reload);

  const reloadAndReturn = () =>
    whileBooked(MEMBERSHIP_BOOKING_TIME, async () => {
      await reload();
      if (!callback) return;
      callback();
      navigation.goBack();
    });

  return async (way: PaymentWay, VipConfigID: number) => {
    const plan = { VipConfigID, Kind: 1 } as const;
    const endBefore = endOfMembership();
    // The PayPal page's close button calls this whether or not the user has paid.
    const onClose = () => void reloadAndReturn();
    const { status, earlier } = await (way === PAYPAL
      ? payByPaypal(plan, { reload, onClose })
      : handlePay(way, plan, { reload }));
    if (status !== 'paid') return;
    // `payByPaypal` has shown the success already, and its page is still open.
    if (way === PAYPAL && !earlier) return reloadLater(reload);
    const isSameLogin = await reloadAndReturn();
    if (!isSameLogin) return;
    if (earlier) return Toast.showSuccess(earlier);
    if (endOfMembership() !== endBefore) return Toast.showSuccess('支付成功');
    Toast.showSuccess('支付成功，會員狀態稍後更新');
    reloadLater(reload);
  };
}
