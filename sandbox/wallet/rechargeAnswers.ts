import type { Charge } from '#/net/contract/orders';
import { nextShopID, refuse, shop, shopPage } from '../service';
import { pay } from './payments';

const FIRST_ID = 990001;

shop('GET /c/recharge/config', ({ world }) => world.rechargeTiers);

shop('POST /c/recharge/balance', ({ body, user: { recharges }, world }) => {
  const tier = world.rechargeTiers.find(({ id }) => id === body.rechargeConfigId) ?? refuse(400, '請選擇充值金額');
  const id = nextShopID(recharges, FIRST_ID);
  recharges.unshift({ id, moneyPay: tier.price });
  return { orderId: id };
});

shop('POST /c/recharge/pay', ({ body, user, world }) => {
  const recharge = user.recharges.find(({ id, payAt }) => id === body.orderId && !payAt) ?? refuse(404, '訂單不存在');
  const { id, moneyPay: amount } = recharge;
  const deliver = () => {
    user.shopStats.money += amount;
    recharge.payAt = new Date(world.now()).toISOString();
  };
  return {
    // The contract describes only the charges of WeChat and Alipay.
    charge: pay(world, user, { channel: body.Channel, title: '餘額充值', amount, deliver }) as Charge,
    payId: id,
  };
});

shop('GET /c/recharge/list', ({ query, user }) => {
  const paid = user.recharges.filter((recharge): recharge is Required<typeof recharge> => !!recharge.payAt);
  return { data: shopPage(paid, query) };
});
