import { reportError } from '#/platform/reportError';
import { notices } from '#/utils/notices';
import { PAYPAL } from '#/utils/paymentWays';
import { ActionSheetPay } from './ActionSheetPay';
import type { PaymentOptions, PaymentOutcome } from './outcome';
import { handlePay } from './payment';
import { payByPaypal } from './paypal';

/** Lets the user choose a payment method and pay for a single video. */
export async function handleChargeImmediatePayment(
  { VideoID }: { VideoID: number },
  options?: PaymentOptions,
): Promise<PaymentOutcome> {
  const way = await ActionSheetPay().catch(reportError);
  if (!way) return { status: 'cancelled' };
  const body = { VideoID, Kind: 2 } as const;
  // `payByPaypal` tells the user about a success itself.
  if (way.id === PAYPAL) return payByPaypal(body, options);
  const outcome = await handlePay(way.id, body, options);
  if (outcome.status === 'paid') notices.showSuccess('支付成功');
  return outcome;
}
