import type { ApiEnvelope } from '#/net/contract/call';
import { isRefusal, tellFailure } from '#/net/RequestError';
import { expectSuccess } from '#/net/returnCodes';
import { currentLogin } from '#/net/session';
import { pause } from '#/platform/pause';
import { type Deed, sendOnce } from '#/store/deeds';
import { notices } from '#/utils/notices';
import { endAsRefused, endAsUnknown, loadEvidence, PAYMENT, type PaymentOptions, type PaymentOutcome } from './outcome';
import { payAlone } from './payAlone';

export interface SpendOptions extends PaymentOptions {
  /** Name of the action in messages to the user. */
  name?: string;
  /** The purchase, which is not made twice even if an answer is lost. `false` turns this off; the call says why. */
  once: Deed | false;
  /** Text of the loading toast that covers the screen during the request. */
  progress?: string;
  /** Milliseconds to wait before the request. If another user has signed in by then, nothing is paid. */
  delay?: number;
}

/** Sends a request that spends money from a balance. Always resolves. */
export const spend = async <Answer>(
  request: () => Promise<Answer>,
  options: SpendOptions,
): Promise<PaymentOutcome<Answer>> => (await payAlone(() => spendNow(request, options))) ?? { status: 'cancelled' };

/**
 * Like `spend`, for code inside `payAlone`, where `spend` itself would be refused. `once` may be missing only inside
 * `payOnce`, which prevents double payments itself.
 */
export async function spendNow<Answer>(
  request: () => Promise<Answer>,
  { once, progress, delay, name = PAYMENT, reload }: Partial<SpendOptions>,
): Promise<PaymentOutcome<Answer>> {
  let isSent = false;
  function pay() {
    isSent = true;
    return request();
  }
  async function send(): Promise<PaymentOutcome<Answer>> {
    const login = currentLogin();
    if (delay) await pause(delay);
    if (!login.isCurrent()) return { status: 'cancelled' };
    try {
      const done = once ? await sendOnce({ name, ...once }, pay) : { answer: await pay() };
      if ('answer' in done) return { status: 'paid', answer: done.answer };
      // The purchase was made by an earlier request, or by this one, whose answer was lost.
      loadEvidence(reload);
      return { status: 'paid', earlier: isSent ? undefined : `上次的${name}已成功` };
    } catch (failure) {
      // No message is shown after the login has ended, since another user may be signed in now.
      if (!login.isCurrent()) return { status: isRefusal(failure) ? 'refused' : 'unknown' };
      // Stopped before the request, for example because the result of an earlier one is unknown.
      if (!isSent) {
        tellFailure(failure);
        loadEvidence(reload);
        return { status: 'cancelled' };
      }
      if (!isRefusal(failure)) return endAsUnknown(reload, name);
      // When a connection breaks, Chrome repeats requests by itself. The refusal may belong to the repeated one, so the
      // data is reloaded.
      loadEvidence(reload);
      return endAsRefused(failure, name);
    }
  }
  return progress ? notices.showLoadingWhile(send, progress) : send();
}

/**
 * Like `spend`, for the main service, where only an answer with a successful `Code` confirms a payment. The request's
 * body serves as the `about` of `once`, unless that has its own.
 */
export const spendAtMain = <Body, Answer extends ApiEnvelope>(
  call: (request: { body: Body; showError: false }) => Promise<Answer>,
  body: Body,
  { once, ...options }: SpendOptions,
) =>
  spend(async () => expectSuccess(await call({ body, showError: false })), {
    ...options,
    once: once && { about: body, ...once },
  });
