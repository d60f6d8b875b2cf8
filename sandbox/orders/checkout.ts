import { freightOf, takeStock } from '../mall/stock';
import { nextShopID, refuse, shop } from '../service';
import type { User, World } from '../world';
import { toLine } from './lines';
import { receiverOf } from './receivers';
import type { StoredOrder } from './records';
import { moveRedPacket } from './rewards';
import { STATUS } from './status';

const FIRST_ID = 880001;

/** Checks the delivery address. Orders can be created without one, but need it before the payment. */
function expectDelivery(world: World, user: User, receiverId: number, skus: { id: number }[]) {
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
  const Receiver = expectDelivery(world, user, receiverId, skus);
  const redPacket = skus.reduce((sum, sku) => sum + (sku.deduction ?? 0), 0);
  if (redPacket > user.deduction) refuse(400, '抵扣金不足');

  const lines = takeStock(world, skus);
  const moneyItems = lines.reduce((sum, { sku, num }) => sum + sku.price * num, 0);
  const moneyDelivery = freightOf(lines);
  // Whole cents; the red packet pays the rest.
  const moneyTotal = Math.round(moneyItems + moneyDelivery - redPacket);
  const deduction = moneyItems + moneyDelivery - moneyTotal;
  const order: StoredOrder = {
    id: nextShopID(user.orders, FIRST_ID),
    status: STATUS.unpaid,
    kind: 2,
    type: 1,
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
      returnTotalDeduction: lines.reduce((sum, { sku, num }) => sum + (sku.award?.[0]?.returnDeduction ?? 0) * num, 0),
      returnMyPollen: lines.reduce((sum, { sku, num }) => sum + (sku.award?.[0]?.returnPollen ?? 0) * num, 0),
    }),
  };
  moveRedPacket(world, user, -deduction);
  user.orders.unshift(order);
  return { ids: [order.id] };
});
