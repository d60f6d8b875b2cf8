import { DAY, MINUTE } from '../durations';
import type { User, World } from '../world';
import { JOURNEY_LENGTH } from './parcels';
import type { StoredOrder } from './records';
import { bookRedPacket, rewardBuyer } from './rewards';
import { STATUS } from './status';

const TIME_TO_PAY = 30 * MINUTE;
const TIME_TO_CONFIRM = 10 * DAY;

/** Closes an unpaid order and returns its products to the stock and its red packet to the buyer. */
export function closeOrder(world: World, user: User, order: StoredOrder, status: number) {
  order.status = status;
  bookRedPacket(world, user, order.deduction);
  for (const { itemId, skuId, num } of order.Skus ?? []) {
    const sku = world.products.find(({ id }) => id === itemId)?.Skus.find(({ id }) => id === skuId);
    if (sku) sku.stock += num;
  }
}

export function completeOrder(world: World, user: User, order: StoredOrder) {
  order.status = STATUS.done;
  rewardBuyer(world, user, order);
}

/** A user's orders, after closing or completing those whose deadline has passed. */
export function ordersOf(world: World, user: User) {
  /** The milliseconds since a time. Without a time it is NaN, which is above no limit. */
  const since = (time = '') => world.now() - Date.parse(time);
  for (const order of user.orders) {
    if (order.status === STATUS.unpaid && since(order.createdAt) > TIME_TO_PAY)
      closeOrder(world, user, order, STATUS.timedOut);
    if (order.status === STATUS.shipped && since(order.deliveryAt) > TIME_TO_CONFIRM) completeOrder(world, user, order);
  }
  return user.orders;
}

/** Moves an order one step ahead: ships it, or adds the parcel's next tracking step. */
export function moveOrder(world: World, { parcels }: User, order: StoredOrder) {
  const now = world.now();
  if (order.status === STATUS.paid) {
    Object.assign(order, { status: STATUS.shipped, deliveryId: order.id, deliveryAt: new Date(now).toISOString() });
    parcels[order.id] = [];
  } else if (order.status === STATUS.shipped) {
    const steps = (parcels[order.id] ??= []);
    if (steps.length < JOURNEY_LENGTH) steps.push(now);
  }
}

const BEAT = 1000;
/** Milliseconds between two steps of an order. */
const PACE = 15_000;

/**
 * Simulates the delivery of new orders, which takes two minutes. The sample orders keep their status. Returns a
 * function that stops the simulation.
 */
export function startDeliveries(getWorld: () => World) {
  const openedAt = Date.now();
  const timer = setInterval(() => {
    const world = getWorld();
    for (const user of world.users) {
      for (const order of user.orders) {
        if (!order.payAt || Date.parse(order.payAt) < openedAt) continue;
        const lastStep = user.parcels[order.id]?.at(-1) ?? Date.parse(order.deliveryAt ?? order.payAt);
        if (world.now() - lastStep >= PACE) moveOrder(world, user, order);
      }
    }
  }, BEAT);
  return () => clearInterval(timer);
}
