import { refuse, shop, shopPage } from '../service';
import { countTask } from '../tasks/count';
import { book } from '../wallet/ledger';
import type { World } from '../world';
import { announceGift, liveOf } from './lives';
import type { GiftOrder } from './records';

/** The anchor's share of a gift's price. */
const ANCHOR_SHARE = 0.6;

const giftOf = (world: World, id: number) =>
  world.liveGifts.find((gift) => gift.id === id) ?? refuse(404, '禮物不存在');

const costOf = (world: World, { giftId, num }: GiftOrder) => giftOf(world, giftId).price * num;

shop('GET /c/liveGifts', ({ world }) => ({ data: world.liveGifts }));

shop('POST /c/orders/gift', ({ body: { giftId, num, liveId }, user, world }) => {
  if (!Number.isInteger(num) || num < 1) refuse(400, '數量不正確');
  const orderId = Math.max(...world.giftOrders.map((order) => order.orderId)) + 1;
  const anchorId = liveOf(world, liveId).userId;
  giftOf(world, giftId); // Refuses unknown gifts.
  world.giftOrders.push({ orderId, buyerId: user.info.ID, anchorId, liveId, num, giftId });
  return { orderId };
});

shop('POST /c/orders/gift/pay', ({ body, user, world }) => {
  const order =
    world.giftOrders.find(({ orderId, buyerId }) => orderId === body.orderId && buyerId === user.info.ID) ??
    refuse(404, '訂單不存在');
  if (order.payAt) return { payState: 1 };
  const cost = costOf(world, order);
  if (cost > user.wallet.totals.TotalHoney) return { payState: 0 };
  const { name, images } = giftOf(world, order.giftId);
  book(world, user, { asset: 'Honey', amount: -cost, kind: 'PAYMENT', remark: `直播打賞：${name}` });
  order.payAt = world.now();
  countTask(world, user, 'GiveVideo');
  announceGift(world, order.liveId, user, { name, images, num: order.num });
  return { payState: 1 };
});

/** The paid gift orders of a buyer or an anchor, last ordered first. */
export const billsOf = (world: World, role: 'buyerId' | 'anchorId', id: number) =>
  world.giftOrders
    .filter((order) => order.payAt && order[role] === id)
    .reverse()
    .map((order) => ({
      payAt: new Date(order.payAt!).toISOString(),
      skuNames: giftOf(world, order.giftId).name,
      num: order.num,
      paymentMoney: costOf(world, order),
      anchorReturnProfit: Math.floor(costOf(world, order) * ANCHOR_SHARE),
    }));

shop('GET /c/orders/gift/anchorMoney', ({ query, user, world }) =>
  shopPage(billsOf(world, 'anchorId', user.info.ID), query),
);

shop('GET /c/user/gift/list', ({ query, user, world }) => shopPage(billsOf(world, 'buyerId', user.info.ID), query));
