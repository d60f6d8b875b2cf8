import { ActionSheet } from '#/components';
import { reportError } from '#/platform/reportError';
import { PAYMENT_WAY_LIST, type PaymentWay, PAYPAL } from '#/utils/paymentWays';
import { isServed } from './ways';

/**
 * Asks for a payment method other than `refused` and resolves with its row; rejects without a reason when the user
 * cancels.
 */
export const ActionSheetPay = (refused?: PaymentWay) =>
  ActionSheet.picker(
    PAYMENT_WAY_LIST.filter(({ id }) => isServed(id) && id !== refused),
    { noEarlyPress: true },
  );

/** Asks how to pay a mall order, which PayPal cannot do; resolves with undefined when the user cancels. */
export async function askShopWay() {
  const row = await ActionSheetPay(PAYPAL).catch(reportError);
  return row?.id;
}
