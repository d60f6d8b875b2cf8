import { configured } from '#/platform/vendors/configured';
import { ALIPAY, type PaymentWay, WECHAT } from '#/utils/paymentWays';

/** Whether the company accepts a way to pay; others are not offered. */
export const isServed = (way: PaymentWay) => way !== WECHAT || configured.wechat;

export const defaultWay: PaymentWay = isServed(WECHAT) ? WECHAT : ALIPAY;
