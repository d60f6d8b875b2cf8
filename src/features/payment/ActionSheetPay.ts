import { ActionSheet } from '#/components';
import { ignoreError } from '#/platform/ignoreError';
import { ALIPAY, PAYMENT_WAY_LIST, type PaymentWay, WECHAT } from '#/utils/constants';
import { isServed } from './ways';

/**
 * Asks how to pay; answers the whole row, and fails without a reason when the user backs out. `wayOf` tells by which way
 * a row is paid, where that is not its own.
 */
export const ActionSheetPay = (wayOf = (row: PaymentWay) => row) =>
  ActionSheet.picker(
    PAYMENT_WAY_LIST.filter(({ id }) => isServed(wayOf(id))),
    { noEarlyPress: true },
  );

/** The shop has no PayPal of its own, so that row pays by WeChat. */
const shopWayOf = (row: PaymentWay) => (row === ALIPAY ? ALIPAY : WECHAT);

/** Asks how to pay orders of the mall; answers nothing when the user backs out. */
export async function askShopWay() {
  const row = await ActionSheetPay(shopWayOf).catch(ignoreError);
  return row && shopWayOf(row.id);
}
