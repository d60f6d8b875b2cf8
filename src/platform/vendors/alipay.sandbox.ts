import { openStandIn } from './standIn';

export const payByAlipay = async (order: string) =>
  (await openStandIn('alipay/pay', { order })) ?? { resultStatus: '6001' };
