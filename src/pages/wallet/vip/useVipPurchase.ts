import { Toast } from '#/components';
import { handlePay, payByPaypal, whileBooked } from '#/features/payment';
import { reduxUserInfoKestro } from '#/store/slices/omuReducer';
import { store } from '#/store/store';
import { type PaymentWay, PAYPAL } from '#/utils/constants';
import { useParams, useStackNavigation } from '#/navigation';

const BOOKING_TIME = 2000;

const reload = () => store.dispatch(reduxUserInfoKestro());
const endOfMembership = () => store.getState().omuReducer.userInfo.VipExpire;

/** Gives the call that buys a plan. Who was sent here by another screen goes back to it with their membership. */
export function useVipPurchase() {
  const navigation = useStackNavigation();
  const { callback } = useParams('vip') ?? {};

  const showMembership = () =>
    whileBooked(BOOKING_TIME, async () => {
      await reload();
      if (!callback) return;
      callback();
      navigation.goBack();
    });

  return async (way: PaymentWay, VipConfigID: number) => {
    const plan = { VipConfigID, Kind: 1 } as const;
    if (way === PAYPAL) {
      // Its page is also left without a payment, so the user's record has the last word.
      await payByPaypal(plan, { reload, onClose: () => void showMembership() });
      return;
    }
    const endBefore = endOfMembership();
    const { status } = await handlePay(way, plan, { reload });
    if (status !== 'paid' || !(await showMembership())) return;
    Toast.showSuccess(endOfMembership() === endBefore ? '支付成功，會員狀態稍後更新' : '支付成功');
  };
}
