import { Toast } from '#/components';
import { pay, payByPaypal, whileBooked } from '#/features/payment';
import { ignoreError } from '#/platform/ignoreError';
import { reduxUserInfoKestro } from '#/store/slices/omuReducer';
import { store } from '#/store/store';
import { type PaymentWay, PAYPAL } from '#/utils/constants';
import { useLocked } from '#/utils/hooks/useLocked';
import { useParams, useStackNavigation } from '#/navigation';

const BOOKING_TIME = 2000;

const reload = () => store.dispatch(reduxUserInfoKestro());
const endOfMembership = () => store.getState().omuReducer.userInfo.VipExpire;

/** Gives the call that buys a plan. Who was sent here by another screen goes back to it with their membership. */
export function useVipPurchase() {
  const navigation = useStackNavigation();
  const { callback } = useParams('vip') ?? {};

  async function showMembership() {
    await whileBooked(BOOKING_TIME, reload);
    if (!callback) return;
    callback();
    navigation.goBack();
  }

  return useLocked(async (way: PaymentWay, VipConfigID: number) => {
    const plan = { VipConfigID, Kind: 1 } as const;
    if (way === PAYPAL) {
      // Its page is also left without a payment, so the user's record has the last word.
      await payByPaypal(plan, { reload, onClose: () => void showMembership().catch(ignoreError) });
      return;
    }
    const endBefore = endOfMembership();
    const { status } = await pay(way, plan, { reload });
    if (status !== 'paid') return;
    await showMembership().catch(ignoreError);
    if (endOfMembership() === endBefore) Toast.showInfo('支付成功，會員狀態稍後更新');
  });
}
