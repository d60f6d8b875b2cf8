import { ignoreError } from '#/platform/ignoreError';
import { PAYPAL } from '#/utils/constants';
import { ActionSheetPay } from './ActionSheetPay';
import { type PaymentOptions, type PaymentOutcome, whenPaid } from './outcome';
import { pay } from './payment';
import { payByPaypal } from './paypal';

/** Lets the user pay for one video, in a way of their choice. */
export async function payForVideo({ VideoID }: { VideoID: number }, options?: PaymentOptions): Promise<PaymentOutcome> {
  const way = await ActionSheetPay().catch(ignoreError);
  if (!way) return { status: 'cancelled' };
  const body = { VideoID, Kind: 2 } as const;
  return way.id === PAYPAL ? payByPaypal(body, options) : pay(way.id, body, options);
}

export const handleChargeImmediatePayment = (...args: Parameters<typeof payForVideo>) => whenPaid(payForVideo(...args));
