import { ActionSheet } from '#/components';
import { reportError } from '#/platform/reportError';
import { PAYMENT_WAY_LIST, type PaymentWay, PAYPAL } from '#/utils/paymentWays';
import { isServed } from './ways';

/** Asks for a payment method and resolves with its row; rejects without a reason when the user cancels. */
export const ActionSheetPay = (excluded?: PaymentWay) =>
  ActionSheet.picker(
    PAYMENT_WAY_LIST.filter(({ id }) => isServed(id) && id !== excluded),
    { noEarlyPress: true },
  );

/** Asks for the payment method of a mall order, without PayPal; resolves with undefined when the user cancels. */
export async function askShopWay() {
  const row = await ActionSheetPay(PAYPAL).catch(reportError);
  return row?.id;
}
