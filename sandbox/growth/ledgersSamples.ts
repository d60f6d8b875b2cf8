import { DAY } from '../durations';
import { GIFT, PAID_ORDER } from '../orders/rewards';
import { random } from '../random';
import type { User } from '../world';

const MEMBER_INCOME = 2;

const packet = (type: number, change: number) => ({ type, change, amount: Math.abs(change) });

const totalOf = (records: { change: number }[]) => records.reduce((sum, { change }) => sum + change, 0);

/** Fills the sample login's mall transactions, newest first. They add up to the balance, its locked part included. */
export function fillLedgers(user: User, now: number) {
  const entriesOf = <Item>(records: Item[], oldestID: number) =>
    records.map((record, index) => ({
      ...record,
      id: oldestID + records.length - 1 - index,
      createdAt: new Date(now - index * 1.7 * DAY - random(index).int(0, DAY / 2)).toISOString(),
    }));

  const packets = Array.from({ length: 41 }, (_, index) => {
    const { int } = random(index + 1);
    if (index % 3 === 1) return packet(PAID_ORDER, int(3, 24) * -50);
    return packet(index % 5 ? GIFT : MEMBER_INCOME, int(4, 36) * 50);
  });
  user.lockedDeduction = 2600;
  const openingPacket = packet(MEMBER_INCOME, user.deduction + user.lockedDeduction - totalOf(packets));
  user.deductions = entriesOf([...packets, openingPacket], 901);

  const amounts = { sign: 5, share: 20, order: 168, exchange: -200, invite: 100 };
  const kinds = ['sign', 'share', 'sign', 'order', 'sign', 'exchange', 'invite'] as const;
  const coins = Array.from({ length: 27 }, (_, index) => {
    const kind = kinds[index % kinds.length]!;
    return { kind, change: amounts[kind] };
  });
  user.lockedPollen = 168;
  const openingCoins = { kind: 'invite', change: user.shopStats.pollen + user.lockedPollen - totalOf(coins) };
  user.pollens = entriesOf([...coins, openingCoins], 601);
}
