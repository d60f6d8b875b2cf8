import { StateEmpty } from '#/components';
import { bundled } from '#/platform/vendors/bundled';
import { ALIPAY, type PaymentWay, PAYPAL, WECHAT } from '#/utils/paymentWays';

/** Whether this build includes the SDK for a payment method; others are not offered. */
export const isServed = (way: PaymentWay) => (way === WECHAT || way === ALIPAY ? bundled[way] : true);

/** The shop service accepts only WeChat and Alipay. Builds without both cannot sell products. */
export const canPayShop = isServed(WECHAT) || isServed(ALIPAY);
export const defaultShopWay = isServed(WECHAT) ? WECHAT : ALIPAY;

/**
 * Status shown by pages that lead to a payment to the shop, in builds without WeChat and Alipay. The shop's web pages
 * can still open such pages.
 */
export const shopPaymentStatus = !canPayShop && ({ status: StateEmpty, tips: '此版本暫不支持在商城付款' } as const);

export const defaultWay: PaymentWay = canPayShop ? defaultShopWay : PAYPAL;
