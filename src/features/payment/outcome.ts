import type { ApiEnvelope } from '#/net/contract/call';
import { isRefusal, tellFailure } from '#/net/RequestError';
import { expectSuccess } from '#/net/returnCodes';
import { currentLogin, LoginEndedError, shopAuth } from '#/net/session';
import { ignoreError } from '#/platform/ignoreError';
import { getAccountStats } from '#/store/slices/userReducer';
import { store } from '#/store/store';
import { notices } from '#/utils/notices';
import { pause } from '#/utils/time/pause';
import { getUserWalletBalance } from './wallet';

/** How a payment ended. Of all but a success the user has been told, so callers add no message. */
export type PaymentOutcome<Answer = unknown> =
  | { status: 'paid'; answer: Answer }
  /** The user backed out, or the payment app was left unpaid. */
  | { status: 'cancelled' }
  | { status: 'refused'; reason?: unknown }
  /** The money may be gone or not. */
  | { status: 'unknown' };

export interface PaymentOptions {
  /** Loads what was to be bought again when it is not certain that the money has stayed where it was. */
  reload?: () => unknown;
  /** What the messages call it. */
  deed?: string;
  /** Milliseconds before the request of `spend`, which whoever has signed in meanwhile does not pay for. */
  delay?: number;
}

const PAYMENT = '支付';

/** Ends a payment of which it is certain that no money has moved. */
export function endAsRefused(reason: unknown, deed = PAYMENT): PaymentOutcome<never> {
  tellFailure(reason, `${deed}失敗`);
  return { status: 'refused', reason };
}

/** Loads all that tells whether a payment went through. */
export function loadEvidence(reload?: () => unknown) {
  getUserWalletBalance({ isAction: true, dispatch: store.dispatch }).catch(ignoreError);
  if (shopAuth.token) store.dispatch(getAccountStats()).catch(ignoreError);
  Promise.resolve().then(reload).catch(ignoreError);
}

/** Ends a payment without claiming success or failure. */
export function endAsUnknown({ deed = PAYMENT, reload }: PaymentOptions): PaymentOutcome<never> {
  notices.hideLoading();
  notices.alert('系統提示', `暫時無法確認${deed}結果，請先查看餘額和相關記錄，避免重複${deed}`, [{ text: '知道了' }]);
  loadEvidence(reload);
  return { status: 'unknown' };
}

/** Makes a request that takes money from a balance. Always ends, and never rejects. */
export async function spend<Answer>(
  request: () => Promise<Answer>,
  { delay, ...options }: PaymentOptions = {},
): Promise<PaymentOutcome<Answer>> {
  const login = currentLogin();
  if (delay) await pause(delay);
  if (!login.isCurrent()) return { status: 'cancelled' };
  try {
    return { status: 'paid', answer: await request() };
  } catch (failure) {
    // Whoever holds the phone now has nothing to do with this payment.
    if (failure instanceof LoginEndedError) return { status: 'unknown' };
    if (!isRefusal(failure)) return endAsUnknown(options);
    // Chrome sends a request again by itself when the line drops, so the refusal may be that of a second one.
    loadEvidence(options.reload);
    return endAsRefused(failure, options.deed);
  }
}

/** The same at the main service, which confirms a payment by its `Code`; an answer without one gets past the client. */
export const spendAtMain = <Body, Answer extends ApiEnvelope>(
  call: (request: { body: Body; showError: false }) => Promise<Answer>,
  body: Body,
  options?: PaymentOptions,
) => spend(async () => expectSuccess(await call({ body, showError: false })), options);
