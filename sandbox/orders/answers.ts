import type { Charge, SelfOrder } from '#/net/contract/orders';
import { acknowledge, nextShopID, refuse, shop, shopPage } from '../service';
import type { User, World } from '../world';
import type { StoredOrder } from './lines';
import { trackParcel } from './parcels';
import { closeOrder, ordersOf } from './progress';
import { receiverOf } from './receivers';
import { STATUS } from './status';
import { pay } from '../wallet/payments';

/** The first status of the range that each filter of the list shows. */
const FILTERS: Record<string, number> = { 1: STATUS.unpaid, 2: STATUS.paid, 3: STATUS.shipped, 4: STATUS.done };

const PAY_KINDS: Record<string, number> = { eft_wechat_hk: 1, eft_alipay_cn: 4, eft_alipay_hk: 4, paypal: 21 };

const orderOf = (world: World, user: User, id: unknown) =>
  ordersOf(world, user).find((order) => order.id === Number(id)) ?? refuse(404, '訂單不存在');

/** An order as long as it is in that state. */
const orderIn = (status: number, order: StoredOrder) =>
  order.status === status ? order : refuse(400, '訂單狀態已變更，請刷新後再試');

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
  user.anchorCards.push({ id: nextShopID(user.anchorCards), bankName: bank.name, cardId: body.cardId });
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
