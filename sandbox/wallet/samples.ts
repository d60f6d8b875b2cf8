import { DAY } from '../dates';
import { random } from '../random';
import type { User } from '../world';
import { WITHDRAWAL } from './income';

const CARDS = [
  { id: 1, bankName: '中國銀行', cardId: '6217850000001234567' },
  { id: 2, bankName: '招商銀行', cardId: '6225880145678820' },
];

const HOUR = DAY / 24;

/** The sample login's balance with the shop service, and what they have taken out of their live income. */
export function fillShopWallet(user: User, now: number) {
  const dateOf = (days: number) => new Date(now - days * DAY - random(days).int(1, 14 * HOUR)).toISOString();
  user.recharges = [50000, 30000, 100000, 10000, 200000, 50000, 30000, 100000, 10000, 30000, 50000, 100000].map(
    (moneyPay, at, { length }) => ({ id: 990000 + length - at, moneyPay, payAt: dateOf(at * 9) }),
  );
  user.anchorCards = [...CARDS];
  user.anchorWithdrawals = [
    [WITHDRAWAL.pending, 12000],
    [WITHDRAWAL.done, 20000],
    [WITHDRAWAL.failed, 20000],
    [WITHDRAWAL.done, 8850],
  ].map(([status = 0, money = 0], at) => {
    const { bankName, cardId } = CARDS[at % CARDS.length]!;
    return {
      ...{ status, bankName, cardId, money, deductAmount: money, moneyTotal: money },
      data: JSON.stringify({ bankName, cardId }),
      createdAt: dateOf(at * 6),
    };
  });
}
