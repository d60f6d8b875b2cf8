import type { Charge } from '#/net/contract/orders';
import { acknowledge, refuse, shop, shopPage } from '../service';
import { pay } from '../wallet/payments';
import type { User, World } from '../world';
import { trackParcel } from './parcels';
import { closeOrder, completeOrder, ordersOf } from './progress';
import { receiverOf } from './receivers';
import type { StoredOrder } from './records';
import { STATUS } from './status';

/** The status of the orders in each tab of the list; other tabs show all. */
const TABS: Record<string, number> = { 1: STATUS.unpaid, 2: STATUS.paid, 3: STATUS.shipped, 4: STATUS.done };

const PAY_KINDS: Record<string, number> = { eft_wechat_hk: 1, eft_alipay_cn: 4, eft_alipay_hk: 4, paypal: 21 };

const orderOf = (world: World, user: User, id: unknown) =>
  ordersOf(world, user).find((order) => order.id === Number(id)) ?? refuse(404, '訂單不存在');

/** Returns the order if it still has the given status; refuses the request otherwise. */
const orderIn = (status: number, order: StoredOrder) =>
  order.status === status ? order : refuse(400, '訂單狀態已變更，請刷新後再試');

shop('GET /c/orders/self', ({ query, user, world }) => {
  const wanted = TABS[query.state ?? ''];
  const orders = ordersOf(world, user).filter(({ status }) => wanted === undefined || status === wanted);
  return shopPage(orders, query);
});

shop('GET /c/order/:id', ({ params, user, world }) => ({ data: orderOf(world, user, params.id) }));

shop('GET /c/order/:id/delivery', ({ params, user, world }) =>
  trackParcel(world, user, orderOf(world, user, params.id)),
);

shop('POST /c/orders/self/pay', ({ body, user, world }) => {
  const orders = body.orderIds.map((id) => orderIn(STATUS.unpaid, orderOf(world, user, id)));
  const deliver = () => {
    const payAt = new Date(world.now()).toISOString();
    orders.forEach((order) => Object.assign(order, { status: STATUS.paid, payAt, payKind: PAY_KINDS[body.channel] }));
  };
  const amount = orders.reduce((sum, { moneyTotal }) => sum + moneyTotal, 0);
  // The contract describes only the charges of WeChat and Alipay.
  return { charge: pay(world, user, { channel: body.channel, title: 'Kestro 商城訂單', amount, deliver }) as Charge };
});

shop('POST /c/orders/self/cancel', ({ body, user, world }) => {
  closeOrder(world, user, orderIn(STATUS.unpaid, orderOf(world, user, body.id)), STATUS.cancelled);
  return {};
});

shop('POST /c/orders/self/sign', ({ body, user, world }) => {
  completeOrder(world, user, orderIn(STATUS.shipped, orderOf(world, user, body.id)));
  return {};
});

shop('POST /c/orders/self/delete', ({ body, user, world }) => {
  const order = orderOf(world, user, body.id);
  if (order.status < STATUS.done) refuse(400, '進行中的訂單不能刪除');
  user.orders.splice(user.orders.indexOf(order), 1);
  return {};
});

shop('PUT /c/orders/receivers', ({ body: { orderId, receiverId }, user, world }) => {
  Object.assign(orderOf(world, user, orderId), { receiverId, Receiver: receiverOf(user, receiverId) });
  return {};
});

acknowledge('POST /c/ofpay/notify');
