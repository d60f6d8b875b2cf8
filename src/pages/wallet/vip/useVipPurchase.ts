import { Toast } from '#/components';
import { handlePay, payByPaypal, usePayOnce, whileBooked } from '#/features/payment';
import { reduxUserInfoKestro } from '#/store/slices/omuReducer';
import { store } from '#/store/store';
import { type PaymentWay, PAYPAL } from '#/utils/constants';
import { useParams, useStackNavigation } from '#/navigation';

const BOOKING_TIME = 2000;

const reload = () => store.dispatch(reduxUserInfoKestro());
const endOfMembership = () => store.getState().omuReducer.userInfo.VipExpire;

/** Returns a function that buys a membership. Users who came from another screen then return to it. */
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

  const payOnce = usePayOnce(
    async () => {
      const { UserInfo } = (await store.dispatch(reduxUserInfoKestro({ showError: false }))).value;
      return UserInfo && (UserInfo.VipExpire ?? '');
    },
    async () => (await showMembership()) && Toast.showSuccess('支付成功'),
  );

  return async (way: PaymentWay, VipConfigID: number) => {
    const plan = { VipConfigID, Kind: 1 } as const;
    if (way === PAYPAL) {
      // Closing the PayPal page does not mean that the user has paid, so their record is reloaded to find out.
      await payOnce(() => payByPaypal(plan, { reload, onClose: () => void showMembership() }));
      return;
    }
    const endBefore = endOfMembership();
    const { status } = await payOnce(() => handlePay(way, plan, { reload }));
    if (status !== 'paid' || !(await showMembership())) return;
    Toast.showSuccess(endOfMembership() === endBefore ? '支付成功，會員狀態稍後更新' : '支付成功');
  };
}
