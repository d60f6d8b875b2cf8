import { openStandIn } from './standIn';

/** Pays the order text that the shop signed. `resultStatus` "9000" is paid. */
export const payByAlipay = async (order: string) =>
  (await openStandIn('alipay/pay', { order })) ?? { resultStatus: '6001' };
