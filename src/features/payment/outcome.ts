import type { ApiEnvelope } from '#/net/contract/call';
import { isRefusal, tellFailure } from '#/net/RequestError';
import { expectSuccess } from '#/net/returnCodes';
import { currentLogin, shopAuth } from '#/net/session';
import { reportError } from '#/platform/reportError';
import { getAccountStats } from '#/store/slices/userReducer';
import { store } from '#/store/store';
import { notices } from '#/utils/notices';
import { pause } from '#/platform/pause';
import { getUserWalletBalance } from './wallet';

/** The result of a payment. Except for a success, the user has already seen a message, so callers show none. */
export interface PaymentOutcome<Answer = unknown> {
  /**
   * `cancelled`: the user cancelled, or closed the payment app without paying. `unknown`: it is not known whether the
   * money was spent.
   */
  status: 'paid' | 'cancelled' | 'refused' | 'unknown';
  answer?: Answer;
  /** Why the payment was refused. */
  reason?: unknown;
  /** The message for the user if nothing was paid now, because an earlier payment has turned out to be a success. */
  earlier?: string;
}

export interface PaymentOptions {
  /** Reloads the purchased data when it is not certain that no money was spent. */
  reload?: () => unknown;
  /** Name of the action in messages to the user. */
  deed?: string;
  /** Milliseconds to wait before the request of `spend`. If another user has signed in by then, nothing is paid. */
  delay?: number;
}

const PAYMENT = '支付';

/** Milliseconds after which a service knows about a payment. The payment company may inform the phone earlier. */
export const UNTIL_SERVICE_KNOWS = 3000;

/** Ends a payment that has certainly failed without spending money. */
export function endAsRefused(reason: unknown, deed = PAYMENT): PaymentOutcome<never> {
  tellFailure(reason, `${deed}失敗`);
  return { status: 'refused', reason };
}

/** Reloads the data that shows whether a payment succeeded. */
export function loadEvidence(reload?: () => unknown) {
  getUserWalletBalance({ isAction: true, dispatch: store.dispatch }).catch(reportError);
  if (shopAuth.token) store.dispatch(getAccountStats()).catch(reportError);
  Promise.resolve().then(reload).catch(reportError);
}

/** Ends a payment whose result is unknown. */
export function endAsUnknown({ deed = PAYMENT, reload }: PaymentOptions): PaymentOutcome<never> {
  notices.hideLoading();
  notices.alert('系統提示', `暫時無法確認${deed}結果，請先查看餘額和相關記錄，避免重複${deed}`, [{ text: '知道了' }]);
  loadEvidence(reload);
  return { status: 'unknown' };
}

/** Sends a request that spends money from a balance. Always resolves. */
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
    // The user knows why the login has ended, and another one may be signed in now.
    if (!login.isCurrent()) return { status: isRefusal(failure) ? 'refused' : 'unknown' };
    if (!isRefusal(failure)) return endAsUnknown(options);
    // When a connection breaks, Chrome repeats requests by itself. The refusal may belong to the repeated one, so the
    // data is reloaded.
    loadEvidence(options.reload);
    return endAsRefused(failure, options.deed);
  }
}

/** Like `spend`, for the main service, where only an answer with a successful `Code` confirms a payment. */
export const spendAtMain = <Body, Answer extends ApiEnvelope>(
  call: (request: { body: Body; showError: false }) => Promise<Answer>,
  body: Body,
  options?: PaymentOptions,
) => spend(async () => expectSuccess(await call({ body, showError: false })), options);
