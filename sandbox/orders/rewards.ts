import { nextShopID } from '../service';
import type { User, World } from '../world';
import type { StoredOrder } from './records';

// Types of the transactions with red packets.
export const GIFT = 1;
export const PAID_ORDER = 11;

const timeOf = (world: World) => new Date(world.now()).toISOString();

/** Changes a user's balance of cash red packets, in cents, and records the transaction; refunds count as gifts. */
export function bookRedPacket(world: World, user: User, change: number) {
  if (!change) return;
  user.deduction += change;
  user.deductions.unshift({
    id: nextShopID(user.deductions),
    type: change > 0 ? GIFT : PAID_ORDER,
    change,
    amount: Math.abs(change),
    createdAt: timeOf(world),
  });
}

/** Credits the rewards that a buyer receives for a completed order. */
export function rewardBuyer(world: World, user: User, { extra }: StoredOrder) {
  const { returnTotalDeduction = 0, returnMyPollen = 0 } = JSON.parse(extra || '{}');
  bookRedPacket(world, user, returnTotalDeduction);
  if (!returnMyPollen) return;
  user.shopStats.pollen += returnMyPollen;
  user.pollens.unshift({
    id: nextShopID(user.pollens),
    kind: 'order',
    change: returnMyPollen,
    createdAt: timeOf(world),
  });
}
