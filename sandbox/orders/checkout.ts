import { freightOf, takeStock } from '../mall/stock';
import { nextShopID, refuse, shop } from '../service';
import type { User, World } from '../world';
import { toLine } from './lines';
import { receiverOf } from './receivers';
import { KINDS, SHOPS, type StoredOrder } from './records';
import { bookRedPacket } from './rewards';
import { STATUS } from './status';

const FIRST_ID = 880001;

/** The delivery address, which must be in a region that all products are sent to. Orders can be created without one. */
function deliveryAddress(world: World, user: User, receiverId: number, skus: { id: number }[]) {
  if (!receiverId) return undefined;
  const receiver = receiverOf(user, receiverId);
  const region = String(receiver.regionId).slice(0, 2);
  for (const { id } of skus) {
    const product = world.products.find(({ Skus }) => Skus.some((sku) => sku.id === id));
    const isServed = !product?.receiptRegion || product.receiptRegion.split(',').includes(region);
    if (!isServed) refuse(400, `「${product.name}」暫不支持配送至該地區`);
  }
  return receiver;
}

shop('POST /c/orders/self', ({ body: { skus, receiverId, note }, user, world }) => {
  const Receiver = deliveryAddress(world, user, receiverId, skus);
  const askedDeduction = skus.reduce((sum, sku) => sum + (sku.deduction ?? 0), 0);
  if (askedDeduction > user.deduction) refuse(400, '抵扣金不足');

  const lines = takeStock(world, skus);
  const moneyItems = lines.reduce((sum, { sku, num }) => sum + sku.price * num, 0);
  const moneyDelivery = freightOf(lines);
  // The deductions can contain fractions of a cent, but the sum to pay cannot.
  const moneyTotal = Math.round(moneyItems + moneyDelivery - askedDeduction);
  const deduction = moneyItems + moneyDelivery - moneyTotal;
  const rewardOf = (kind: 'returnDeduction' | 'returnPollen') =>
    lines.reduce((sum, { sku, num }) => sum + (sku.award?.[0]?.[kind] ?? 0) * num, 0);
  const order: StoredOrder = {
    id: nextShopID(user.orders, FIRST_ID),
    status: STATUS.unpaid,
    kind: KINDS.goods,
    type: SHOPS.own,
    Skus: lines.map(({ sku, num }) => toLine(sku, num)),
    Receiver,
    receiverId,
    note,
    moneyItems,
    moneyDelivery,
    deduction,
    moneyTotal,
    createdAt: new Date(world.now()).toISOString(),
    extra: JSON.stringify({
      totalDeduction: deduction,
      returnTotalDeduction: rewardOf('returnDeduction'),
      returnMyPollen: rewardOf('returnPollen'),
    }),
  };
  bookRedPacket(world, user, -deduction);
  user.orders.unshift(order);
  return { ids: [order.id] };
});
