import type { Charge } from '#/net/contract/orders';
import type { PaymentRequest } from '#/net/contract/wallet';
import { postPaySelfOrders, postRechargeBalance, postRechargePay } from '#/net/endpoints/orders';
import { postPayment } from '#/net/endpoints/wallet';
import { expectSuccess } from '#/net/returnCodes';
import { currentLogin } from '#/net/session';
import { BOOKING_TIME, type Deed } from '#/store/deeds';
import { notices } from '#/utils/notices';
import { BALANCE, type PaymentWay } from '#/utils/paymentWays';
import { endAsRefused, endAsUnknown, loadEvidence, type PaymentOptions, type PaymentOutcome } from './outcome';
import { payAlone } from './payAlone';
import { getChannel, payInApp } from './paymentApps';
import { findOutcome, payOnce } from './payOnce';
import { orderPayment, purchaseOf, rechargeOf } from './purchases';
import { spendNow } from './spend';

interface Checkout<Answer> extends PaymentOptions {
  deeds: Deed[];
  /** Creates the payment at the service, which also completes it if it is made from the balance. */
  order: (channel: string) => Promise<Answer>;
  chargeOf: (answer: Answer) => Charge | undefined;
}

async function checkOut<Answer>(
  way: PaymentWay,
  { deeds, order, chargeOf, ...options }: Checkout<Answer>,
): Promise<PaymentOutcome<Answer>> {
  const channel = await getChannel(way);
  if (!channel) return { status: 'refused' };
  const placeOrder = () => notices.showLoadingWhile(() => order(channel));

  async function payByApp(): Promise<PaymentOutcome<Answer>> {
    const login = currentLogin();
    try {
      const answer = await placeOrder();
      const charge = chargeOf(answer);
      if (!charge) return endAsRefused(new Error('The service sent no credentials'));
      const status = await payInApp(charge);
      // The login has ended, so nobody is told now. As `unknown`, a success is told at the user's next attempt.
      if (!login.isCurrent()) return { status: 'unknown' };
      const outcome = status === 'unanswered' ? await findOutcome(deeds, options) : { status };
      if (outcome.status === 'unknown') return login.isCurrent() ? endAsUnknown(options.reload) : outcome;
      if (outcome.status === 'paid') return { ...outcome, answer };
      // A payment that went through can be reported as cancelled, for example when the user has left the payment app early.
      setTimeout(() => login.isCurrent() && loadEvidence(options.reload), BOOKING_TIME);
      return outcome;
    } catch (failure) {
      // Only what precedes the payment app can fail here, so no money was spent, even if an answer was lost.
      return endAsRefused(failure);
    }
  }

  const pay = () => payOnce(deeds, () => (way === BALANCE ? spendNow(placeOrder, options) : payByApp()), options);
  return (await payAlone(pay)) ?? { status: 'cancelled' };
}

/** The payment method's credentials; none if the service sends "null". */
export const credentialsOf = ({ Data = '{}' }: { Data?: string }) => (JSON.parse(Data) ?? {}).credentials;

export const orderAtMain = async (body: PaymentRequest) => expectSuccess(await postPayment({ body, showError: false }));

/** Pays the main service for VIP, videos, blind boxes or gold coins. */
export const handlePay = (way: PaymentWay, body: PaymentRequest, options?: PaymentOptions) =>
  checkOut(way, {
    ...options,
    deeds: purchaseOf(body),
    order: (Channel) => orderAtMain({ Channel, ...body }),
    chargeOf: credentialsOf,
  });

/** Adds money to the balance of the shop service. */
export const handlePayRechange = (way: PaymentWay, rechargeConfigId: number) =>
  checkOut(way, {
    deeds: [rechargeOf(rechargeConfigId)],
    async order(Channel) {
      const { orderId } = await postRechargeBalance({ body: { rechargeConfigId }, showError: false });
      return postRechargePay({ body: { orderId, Channel }, showError: false });
    },
    chargeOf: ({ charge }) => charge,
  });

/** Pays mall orders; `once` is the purchase for which they were placed. */
export const handlePayProduct = (
  way: PaymentWay,
  body: { orderIds: number[] },
  { once, ...options }: PaymentOptions & { once?: Deed } = {},
) =>
  checkOut(way, {
    ...options,
    deeds: [...body.orderIds.map(orderPayment), ...(once ? [once] : [])],
    order: (channel) => postPaySelfOrders({ body: { ...body, channel }, showError: false }),
    chargeOf: ({ charge }) => charge,
  });
