import { DAY } from '../durations';
import { billsOf } from '../live/giftAnswers';
import type { User, World } from '../world';

/** The status of an anchor's withdrawal. */
export const WITHDRAWAL = { failed: -1, pending: 0, done: 1 };

const TIME_TO_REVIEW = 2 * DAY;
const TIME_TO_UNLOCK = 3 * DAY;

export const sumOf = (amounts: number[]) => amounts.reduce((sum, amount) => sum + amount, 0);

/** An anchor's withdrawals, after completing those whose review is over. */
export function withdrawalsOf(world: World, { anchorWithdrawals }: User) {
  for (const withdrawal of anchorWithdrawals) {
    const isReviewed = world.now() - Date.parse(withdrawal.createdAt) > TIME_TO_REVIEW;
    if (withdrawal.status === WITHDRAWAL.pending && isReviewed) withdrawal.status = WITHDRAWAL.done;
  }
  return anchorWithdrawals;
}

/** An anchor's income from gifts in cents, and how much of it is withdrawn, pending or still locked. */
export function incomeOf(world: World, user: User) {
  const gifts = billsOf(world, 'anchorId', user.info.ID);
  const isLocked = ({ payAt }: { payAt: string }) => world.now() - Date.parse(payAt) < TIME_TO_UNLOCK;
  const profitOf = (bills: typeof gifts) => sumOf(bills.map(({ anchorReturnProfit }) => anchorReturnProfit));
  const withdrawals = withdrawalsOf(world, user);
  const sumWith = (status: number) =>
    sumOf(withdrawals.filter((withdrawal) => withdrawal.status === status).map(({ money }) => money));

  const total = profitOf(gifts);
  const lock = profitOf(gifts.filter(isLocked));
  const enter = sumWith(WITHDRAWAL.done);
  const freeze = sumWith(WITHDRAWAL.pending);
  const balance = total - enter;
  return { total, enter, freeze, lock, balance, canWithdraw: Math.max(0, balance - freeze - lock) };
}
