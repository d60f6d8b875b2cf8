import { Toast } from '#/components';
import { handlePayRechange, whileBooked } from '#/features/payment';
import { getAccountStats } from '#/store/slices/userReducer';
import { store } from '#/store/store';
import type { PaymentWay } from '#/utils/constants';

const BOOKING_TIME = 3000;

const balance = () => (store.getState().userReducer.accountStats || undefined)?.money;

/** Buys a top-up package and then reloads the balance. */
export async function rechargeBalance(way: PaymentWay, tierId: number) {
  const balanceBefore = balance();
  const { status } = await handlePayRechange(way, tierId);
  if (status !== 'paid' || !(await whileBooked(BOOKING_TIME, () => store.dispatch(getAccountStats())))) return;
  Toast.showSuccess(balance() === balanceBefore ? '支付成功，余額稍後更新' : '支付成功');
}
