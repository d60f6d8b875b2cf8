import { tellFailure } from '#/net/RequestError';
import { shopAuth } from '#/net/session';
import { reportError } from '#/platform/reportError';
import { getAccountStats } from '#/store/slices/userReducer';
import { store } from '#/store/store';
import { notices, quietly } from '#/utils/notices';
import { getUserWalletBalance } from './wallet';

/** The result of a payment. Except for a success, the user has already seen a message, so callers show none. */
export interface PaymentOutcome<Answer = unknown> {
  /** `cancelled`: nothing was sent, or the payment app reported no success. `unknown`: the money may be spent. */
  status: 'paid' | 'cancelled' | 'refused' | 'unknown';
  answer?: Answer;
  reason?: unknown;
  /** The message for the user if an earlier payment has succeeded, or this one although its app gave no answer. */
  earlier?: string;
}

export interface PaymentOptions {
  /** Reloads the purchased data if money may be spent without a reported success; with PayPal, also after one. */
  reload?: () => unknown;
  /** Called if the payment succeeds after its end, because the user has gone back to the payment app. */
  onLate?: () => void;
}

/** The default name of a payment in messages. */
export const PAYMENT = '支付';

/** Ends a payment that has certainly failed without spending money. */
export function endAsRefused(reason: unknown, name = PAYMENT): PaymentOutcome<never> {
  tellFailure(reason, `${name}失敗`);
  return { status: 'refused', reason };
}

/** Reloads the data that shows whether a payment succeeded. Hides errors, which would cover the payment's result. */
export const loadEvidence = (reload?: () => unknown) =>
  quietly(() => {
    getUserWalletBalance({ isAction: true, dispatch: store.dispatch }).catch(reportError);
    if (shopAuth.token) store.dispatch(getAccountStats()).catch(reportError);
    // `reload` may also throw at once, or return no promise.
    (async () => reload?.())().catch(reportError);
  });

export function endAsUnknown(reload?: () => unknown, name = PAYMENT): PaymentOutcome<never> {
  notices.hideLoading();
  notices.alert('系統提示', `暫時無法確認${name}結果，請先查看餘額和相關記錄，避免重複${name}`, [{ text: '知道了' }]);
  loadEvidence(reload);
  return { status: 'unknown' };
}
