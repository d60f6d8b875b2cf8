import { bundled } from '#/platform/vendors/bundled';
import { ALIPAY, type PaymentWay, PAYPAL, WECHAT } from '#/utils/constants';

/** Whether this build has the SDK that a way to pay needs. Others are not offered. */
export const isServed = (way: PaymentWay) => (way === WECHAT || way === ALIPAY ? bundled[way] : true);

/** The shop service takes WeChat and Alipay alone. A build with neither of them sells nothing there. */
export const canPayShop = isServed(WECHAT) || isServed(ALIPAY);
export const defaultShopWay = isServed(WECHAT) ? WECHAT : ALIPAY;

export const defaultWay: PaymentWay = canPayShop ? defaultShopWay : PAYPAL;
