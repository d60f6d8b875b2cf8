import { ActionSheet } from '#/components';
import { reportError } from '#/platform/reportError';
import { ALIPAY, PAYMENT_WAY_LIST, type PaymentWay, WECHAT } from '#/utils/paymentWays';
import { isServed } from './ways';

/**
 * Asks for a payment method and resolves with its row; rejects without a reason when the user cancels. `wayOf` returns
 * the method actually used for a row, if different.
 */
export const ActionSheetPay = (wayOf = (row: PaymentWay) => row) =>
  ActionSheet.picker(
    PAYMENT_WAY_LIST.filter(({ id }) => isServed(wayOf(id))),
    { noEarlyPress: true },
  );

/** The shop service does not support PayPal, so that row pays with WeChat. */
const shopWayOf = (row: PaymentWay) => (row === ALIPAY ? ALIPAY : WECHAT);

/** Asks for a payment method for mall orders; resolves with undefined when the user cancels. */
export async function askShopWay() {
  const row = await ActionSheetPay(shopWayOf).catch(reportError);
  return row && shopWayOf(row.id);
}
