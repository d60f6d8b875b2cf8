import { PAYMENT_WAY_LIST } from '#/utils/constants';
import { ActionSheet } from '#/components';

/** Asks how to pay; answers the whole row, and fails without a reason when the user backs out. */
export const ActionSheetPay = () => ActionSheet.picker(PAYMENT_WAY_LIST, { noEarlyPress: true });
