import { openStandIn } from './standIn';

export const AliPay = async (order: string) => (await openStandIn('alipay/pay', { order })) ?? { resultStatus: '6001' };
