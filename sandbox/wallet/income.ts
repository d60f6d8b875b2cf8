import type { ShopBankCard } from '#/net/contract/orders';
import { DAY } from '../durations';
import { billsOf } from '../live/giftAnswers';
import type { User, World } from '../world';

export const WITHDRAWAL_STATUS = { failed: -1, pending: 0, done: 1 };

const TIME_TO_REVIEW = 2 * DAY;
const TIME_TO_UNLOCK = 3 * DAY;

const FEE_RATE = 0.006;
export const feeOf = (money: number) => Math.round(money * FEE_RATE);

export function createWithdrawal(card: ShopBankCard, money: number, status: number, createdAt: string) {
  const { bankName, cardId } = card;
  return {
    status,
    bankName,
    cardId,
    money,
    deductAmount: money,
    moneyTotal: money - feeOf(money),
    data: JSON.stringify({ bankName, cardId }),
    createdAt,
  };
}

export const sumOf = (amounts: number[]) => amounts.reduce((sum, amount) => sum + amount, 0);

/** Completes an anchor's withdrawals whose review is over, and returns all of them. */
export function reviewWithdrawals(world: World, { anchorWithdrawals }: User) {
  for (const withdrawal of anchorWithdrawals) {
    const isReviewed = world.now() - Date.parse(withdrawal.createdAt) > TIME_TO_REVIEW;
    if (withdrawal.status === WITHDRAWAL_STATUS.pending && isReviewed) withdrawal.status = WITHDRAWAL_STATUS.done;
  }
  return anchorWithdrawals;
}

/** An anchor's income from gifts in cents, and how much of it is withdrawn, pending or still locked. */
export function incomeOf(world: World, user: User) {
  const gifts = billsOf(world, 'anchorId', user.info.ID);
  const isLocked = ({ payAt }: { payAt: string }) => world.now() - Date.parse(payAt) < TIME_TO_UNLOCK;
  const profitOf = (bills: typeof gifts) => sumOf(bills.map(({ anchorReturnProfit }) => anchorReturnProfit));
  const withdrawals = reviewWithdrawals(world, user);
  const withdrawnWith = (status: number) =>
    sumOf(withdrawals.filter((withdrawal) => withdrawal.status === status).map(({ money }) => money));

  const total = profitOf(gifts);
  const lock = profitOf(gifts.filter(isLocked));
  const enter = withdrawnWith(WITHDRAWAL_STATUS.done);
  const freeze = withdrawnWith(WITHDRAWAL_STATUS.pending);
  const balance = total - enter;
  return { total, enter, freeze, lock, balance, canWithdraw: Math.max(0, balance - freeze - lock) };
}
