import { Toast } from '#/components';
import { payRecharge, whileBooked } from '#/features/payment';
import { ignoreError } from '#/platform/ignoreError';
import { getAccountStats } from '#/store/slices/userReducer';
import { store } from '#/store/store';
import type { PaymentWay } from '#/utils/constants';
import { useLocked } from '#/utils/hooks/useLocked';

const BOOKING_TIME = 3000;

/** Gives the call that buys a tier, after which the balance is loaded anew. */
export const useBalanceRecharge = () =>
  useLocked(async (way: PaymentWay, tierId: number) => {
    const { status } = await payRecharge(way, tierId);
    if (status !== 'paid') return;
    try {
      await whileBooked(BOOKING_TIME, () => store.dispatch(getAccountStats()));
    } catch (error) {
      ignoreError(error);
      Toast.showInfo('支付成功，余額稍後更新');
    }
  });
