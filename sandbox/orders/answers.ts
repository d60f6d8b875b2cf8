import type { Charge, Receiver, SelfOrder } from '#/net/contract/orders';
import { acknowledge, refuse, shop, shopPage } from '../service';
import type { User, World } from '../world';
import type { StoredOrder } from './lines';
import { trackParcel } from './parcels';
import { closeOrder, ordersOf } from './progress';
import { STATUS } from './status';
import { freightOf, takeStock } from '../mall/stock';
import { pay } from '../wallet/payments';

/** The first status of the range that each filter of the list shows. */
const FILTERS: Record<string, number> = { 1: STATUS.unpaid, 2: STATUS.paid, 3: STATUS.shipped, 4: STATUS.done };

const PAY_KINDS: Record<string, number> = { eft_wechat_hk: 1, eft_alipay_cn: 4, eft_alipay_hk: 4, paypal: 21 };

const nextID = (list: { id: number }[], first = 1) => Math.max(first - 1, ...list.map(({ id }) => id)) + 1;

const orderOf = (world: World, user: User, id: unknown) =>
  ordersOf(world, user).find((order) => order.id === Number(id)) ?? refuse(404, '訂單不存在');

/** An order as long as it is in that state. */
const orderIn = (status: number, order: StoredOrder) =>
  order.status === status ? order : refuse(400, '訂單狀態已變更，請刷新後再試');

shop('POST /c/orders/self', ({ body, user, world }) => {
  const deduction = body.skus.reduce((sum, sku) => sum + (sku.deduction ?? 0), 0);
  if (deduction > user.deduction) refuse(400, '抵扣金不足');
  const lines = takeStock(world, body.skus);
  const moneyItems = lines.reduce((sum, { sku, num }) => sum + sku.price * num, 0);
  const moneyDelivery = freightOf(lines);
  const order: SelfOrder = {
    id: nextID(user.orders, 880001),
    status: STATUS.unpaid,
    kind: 2,
    type: 1,
    Skus: lines.map(({ sku: { id, sitemId, name, attrText, image, price }, num }) => {
      delete user.cart[id];
      return { itemId: sitemId, name, attrText, image, num, price };
    }),
    Receiver: user.receivers.find(({ id }) => id === body.receiverId),
    receiverId: body.receiverId,
    createdAt: new Date(world.now()).toISOString(),
    ...{ moneyItems, moneyDelivery, deduction, moneyTotal: moneyItems + moneyDelivery - deduction, note: body.note },
    extra: JSON.stringify({
      returnTotalDeduction: Math.round(moneyItems * 0.05),
      returnMyPollen: Math.round(moneyItems / 100),
    }),
  };
  user.deduction -= deduction;
  user.orders.unshift(order);
  return { ids: [order.id] };
});

shop('GET /c/orders/self', ({ query, user, world }) => {
  const range = FILTERS[query.state ?? ''];
  const isAsked = ({ status }: SelfOrder) => range === undefined || Math.floor(status / 10) === Math.floor(range / 10);
  return shopPage(ordersOf(world, user).filter(isAsked), query);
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
  return { charge: pay(world, user, { channel: body.channel, title: 'Kestro 商城訂單', amount, deliver }) as Charge };
});

shop('POST /c/orders/self/cancel', ({ body, user, world }) => {
  closeOrder(world, user, orderIn(STATUS.unpaid, orderOf(world, user, body.id)), STATUS.cancelled);
  return {};
});

shop('POST /c/orders/self/sign', ({ body, user, world }) => {
  orderIn(STATUS.shipped, orderOf(world, user, body.id)).status = STATUS.done;
  return {};
});

shop('POST /c/orders/self/delete', ({ body, user, world }) => {
  const order = orderOf(world, user, body.id);
  if (order.status < STATUS.done) refuse(400, '進行中的訂單不能刪除');
  user.orders.splice(user.orders.indexOf(order), 1);
  return {};
});

// Addresses.

const receiverOf = ({ receivers }: User, id: unknown) =>
  receivers.find((one) => one.id === Number(id)) ?? refuse(404, '地址不存在');

/** One address at most is the default. */
function keepReceiver(user: User, receiver: Receiver) {
  if (receiver.isDefault) user.receivers.forEach((one) => (one.isDefault = 0));
  user.receivers = [receiver, ...user.receivers.filter(({ id }) => id !== receiver.id)];
}

shop('GET /c/receivers', ({ user }) => user.receivers);
shop('POST /c/receivers', ({ body, user }) => {
  keepReceiver(user, { ...body, id: nextID(user.receivers) });
  return {};
});
shop('PUT /c/receivers/:id', ({ body, params, user }) => {
  keepReceiver(user, { ...receiverOf(user, params.id), ...body });
  return {};
});
shop('DELETE /c/receivers/:id', ({ params, user }) => {
  user.receivers.splice(user.receivers.indexOf(receiverOf(user, params.id)), 1);
  return {};
});
shop('PUT /c/orders/receivers', ({ body, user, world }) => {
  Object.assign(orderOf(world, user, body.orderId), {
    receiverId: body.receiverId,
    Receiver: receiverOf(user, body.receiverId),
  });
  return {};
});

// Recharges of the balance.

shop('GET /c/recharge/config', ({ world }) => world.rechargeTiers);
shop('POST /c/recharge/balance', ({ body, user, world }) => {
  const tier = world.rechargeTiers.find(({ id }) => id === body.rechargeConfigId) ?? refuse(400, '請選擇充值金額');
  const orderId = 990001 + user.recharges.size;
  user.recharges.set(orderId, tier.price);
  return { orderId };
});
shop('POST /c/recharge/pay', ({ body, user, world }) => {
  const amount = user.recharges.get(body.orderId) ?? refuse(404, '訂單不存在');
  const deliver = () => {
    user.shopStats.money += amount;
    user.recharges.delete(body.orderId);
  };
  return {
    charge: pay(world, user, { channel: body.Channel, title: '餘額充值', amount, deliver }) as Charge,
    payId: body.orderId,
  };
});

// An anchor's income.

shop('GET /c/banks', ({ world }) => world.banks);
shop('GET /c/bankCard', ({ user }) => user.anchorCards);
shop('POST /c/bankCard', ({ body, user, world }) => {
  const bank = world.banks.find(({ code }) => code === body.bankCode) ?? refuse(400, '不支援的銀行');
  user.anchorCards.push({ id: nextID(user.anchorCards), bankName: bank.name, cardId: body.cardId });
  return {};
});
shop('DELETE /c/bankCard/:id', ({ params, user }) => {
  user.anchorCards = user.anchorCards.filter(({ id }) => id !== Number(params.id));
  return {};
});

const FEE_RATE = 0.006;
const feeOf = (money: number) => Math.round(money * FEE_RATE);

shop('GET /c/withdraw/withdrawalFee', ({ query }) => {
  const money = Number(query.money);
  return { fee: feeOf(money), totalAmount: money + feeOf(money) };
});
shop('POST /c/withdraws/liveplayer', ({ body, user, world }) => {
  const card = user.anchorCards.find(({ id }) => id === body.bankCardId) ?? refuse(400, '請選擇銀行卡');
  if (body.money > user.anchorMoney) refuse(400, '可提現金額不足');
  user.anchorMoney -= body.money;
  const { bankName, cardId } = card;
  user.anchorWithdrawals.unshift({
    ...{
      status: 0,
      bankName,
      cardId,
      money: body.money,
      deductAmount: body.money,
      moneyTotal: body.money - feeOf(body.money),
    },
    data: JSON.stringify({ bankName, cardId }),
    createdAt: new Date(world.now()).toISOString(),
  });
  return {};
});
shop('GET /c/withdraws/liveplayer/list', ({ query, user }) => ({
  data: shopPage(
    user.anchorWithdrawals.filter(({ status }) => query.status === '-1' || status === Number(query.status)),
    query,
  ),
}));

acknowledge('POST /c/ofpay/notify', 'POST /c/withdraws', 'GET /c/withdraws', 'POST /c/withdraws/channel');
