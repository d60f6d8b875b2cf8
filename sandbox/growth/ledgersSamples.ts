import { DAY } from '../durations';
import { GIFT, PAID_ORDER } from '../orders/rewards';
import { random } from '../random';
import type { User } from '../world';

const MEMBER_INCOME = 2;

/** Fills the sample login's transactions in the mall, newest first. The oldest one makes the balance match. */
export function fillLedgers(user: User, now: number) {
  const dateOf = (at: number) => new Date(now - at * 1.7 * DAY - random(at).int(0, DAY / 2)).toISOString();

  const packets = Array.from({ length: 41 }, (_, index) => {
    const { int } = random(index + 1);
    if (index % 3 === 1) return { type: PAID_ORDER, change: int(3, 24) * -50 };
    return { type: index % 5 ? GIFT : MEMBER_INCOME, change: int(4, 36) * 50 };
  });
  user.lockedDeduction = 2600;
  const packetsBefore = user.deduction + user.lockedDeduction - balanceAfter(packets);
  user.deductions = [...packets, { type: MEMBER_INCOME, change: packetsBefore }].map((packet, index, { length }) => ({
    ...packet,
    id: 900 + length - index,
    amount: Math.abs(packet.change),
    createdAt: dateOf(index),
  }));

  const amounts = { sign: 5, share: 20, order: 168, exchange: -200, invite: 100 };
  const kinds = ['sign', 'share', 'sign', 'order', 'sign', 'exchange', 'invite'] as const;
  const coins = Array.from({ length: 27 }, (_, index) => {
    const kind = kinds[index % kinds.length]!;
    return { kind, change: amounts[kind] };
  });
  user.lockedPollen = 168;
  const coinsBefore = user.shopStats.pollen + user.lockedPollen - balanceAfter(coins);
  user.pollens = [...coins, { kind: 'invite', change: coinsBefore }].map((coin, index, { length }) => ({
    ...coin,
    id: 600 + length - index,
    createdAt: dateOf(index),
  }));
}

const balanceAfter = (records: { change: number }[]) => records.reduce((sum, { change }) => sum + change, 0);
