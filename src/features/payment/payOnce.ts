import { attempt } from '#/net/attempt';
import { currentLogin, type Login } from '#/net/session';
import { pause } from '#/platform/pause';
import { reportError } from '#/platform/reportError';
import { ARRIVAL_TIME, untilReturn } from '#/platform/vendors/untilReturn';
import { awaitEarlier, beginAttempt, BOOKING_TIME, type Deed, doWithout, findEarlier } from '#/store/deeds';
import { confirm, notices } from '#/utils/notices';
import { loadEvidence, type PaymentOptions, type PaymentOutcome } from './outcome';
import { isPaying } from './payAlone';

const askServices = <Answer>(request: () => Promise<Answer>) =>
  notices.showLoadingWhile(() => attempt(request, '網絡異常，請稍後再試'));

/**
 * Whether an earlier payment has succeeded after all. If undefined, the caller must not pay, and shows no message of
 * its own: that is not known yet, something else was paid, the user does not want to pay again, or the login has ended.
 */
export async function wasPaid(deeds: Deed[]): Promise<boolean | undefined> {
  const login = currentLogin();
  async function findPayments() {
    const found = await askServices(() => awaitEarlier(deeds));
    return login.isCurrent() ? found?.answer : undefined;
  }
  const earlier = await findPayments();
  if (!earlier) return undefined;
  if (earlier.some(({ isDone }) => isDone)) return true;
  const isInDoubt = earlier.some(({ doubtfulFor }) => doubtfulFor < ARRIVAL_TIME);
  if (!isInDoubt) return false;

  const agrees = await confirm('若你已付款，請稍候再查看', '繼續付款', { cancelable: false });
  if (!agrees || !login.isCurrent()) return undefined;
  // The payment may have arrived while the question was open.
  const latest = await findPayments();
  if (!latest) return undefined;
  if (latest.some(({ isDone }) => isDone)) return true;
  // Otherwise a caller that pays later would ask the user again.
  await Promise.all(latest.map(({ forget }) => forget()));
  return false;
}

/** The outcome when a payment turns out to have succeeded, be it an earlier one or the one that has just ended. */
const ARRIVED = { status: 'paid', earlier: '上次的支付已到賬' } as const;

/** Deeds that are asked for after a return, by key. A later payment of the same replaces an earlier one. */
const awaited = new Map<string, Deed>();

/** Whether a payment has arrived of which the user does not know yet, as of those in the state 'done'. */
async function hasArrived(deed: Deed, login: Login) {
  const found = await findEarlier({
    ...deed,
    async read(about, before) {
      const proof = await deed.read(about, before);
      // These errors keep the deed from being stored as done, so that the next payment finds it and tells the user.
      login.expectCurrent();
      if (isPaying()) throw new Error('cancelled');
      return proof;
    },
  }).catch(reportError);
  return !!found?.isDone && found.entry.state !== 'done';
}

/**
 * Asks for a payment after each return to this app, as the user may have gone back to the payment app and paid, and a
 * last time when `ARRIVAL_TIME` is over. Ends early if it has arrived, if the same is paid again, or with the login.
 */
async function awaitArrival(deeds: Deed[], { reload, onLate }: PaymentOptions) {
  const login = currentLogin();
  const timeUp = pause(ARRIVAL_TIME).then(() => true);
  deeds.forEach((deed) => awaited.set(deed.key, deed));
  let isTimeUp = false;
  while (!isTimeUp) {
    isTimeUp = !!(await untilReturn(timeUp));
    while (isPaying()) await pause(BOOKING_TIME);
    const isPaidAgain = deeds.some((deed) => awaited.get(deed.key) !== deed);
    if (isPaidAgain || !login.isCurrent()) return;
    const arrivals = await Promise.all(deeds.map((deed) => hasArrived(deed, login)));
    if (arrivals.includes(true) && login.isCurrent()) {
      loadEvidence(reload);
      onLate?.();
      return notices.showSuccess(ARRIVED.earlier);
    }
  }
}

/** Asks the services how a payment has ended whose app has not answered, now and at later returns to the app. */
export async function findOutcome(deeds: Deed[], options: PaymentOptions = {}): Promise<PaymentOutcome<never>> {
  const login = currentLogin();
  const find = () => Promise.all(deeds.map((deed) => findEarlier(deed)));
  const found = await notices.showLoadingWhile(find).catch(reportError);
  if (found?.some((payment) => payment?.isDone)) return ARRIVED;
  if (login.isCurrent()) void awaitArrival(deeds, options);
  if (!found) return { status: 'unknown' };
  // No claim that nothing was paid: the booking may be late, and blind boxes cannot be asked for.
  notices.showWarn('尚未確認付款結果，若已付款請稍後查看');
  return { status: 'cancelled' };
}

/** Pays, unless an earlier payment of the same deeds has succeeded although it was reported as cancelled or unknown. */
export async function payOnce<Answer>(
  deeds: Deed[],
  pay: () => Promise<PaymentOutcome<Answer>>,
  { reload }: PaymentOptions = {},
): Promise<PaymentOutcome<Answer>> {
  if (!deeds.length) return pay();
  const login = currentLogin();
  const isPaid = await wasPaid(deeds);
  if (isPaid !== false) {
    if (login.isCurrent()) loadEvidence(reload);
    return isPaid ? ARRIVED : { status: 'cancelled' };
  }
  const begun = await askServices(() => beginAttempt(deeds, doWithout));
  if (!begun || !login.isCurrent()) return { status: 'cancelled' };
  const noteState = begun.answer;
  const outcome = await pay();
  await noteState(outcome.status === 'paid' ? 'done' : outcome.status);
  return outcome;
}
