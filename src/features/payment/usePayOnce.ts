import { useRef } from 'react';
import { currentLogin } from '#/net/session';
import { reportError } from '#/platform/reportError';
import { notices } from '#/utils/notices';
import { endAsRefused, type PaymentOutcome } from './outcome';

type Evidence = string | number | undefined;

/**
 * Returns a function that pays, unless the last payment went through although it was reported as cancelled or unknown:
 * then it calls `showPaid` instead. `readEvidence` loads a value that changes with every purchase.
 */
export function usePayOnce(readEvidence: () => Promise<Evidence>, showPaid: () => unknown) {
  /** Result of `readEvidence` before the last payment, if that was not confirmed. */
  const unconfirmed = useRef<Evidence>(undefined);

  return async <Answer>(pay: () => Promise<PaymentOutcome<Answer>>): Promise<PaymentOutcome<Answer>> => {
    const login = currentLogin();
    const before = unconfirmed.current;
    const evidence = await notices.showLoadingWhile(() => readEvidence().catch(reportError));
    if (!login.isCurrent()) return { status: 'cancelled' };
    if (before !== undefined && evidence !== before) {
      if (evidence === undefined) return endAsRefused(undefined);
      unconfirmed.current = undefined;
      await showPaid();
      return { status: 'cancelled' };
    }
    unconfirmed.current = evidence;
    const outcome = await pay();
    if (outcome.status === 'paid') unconfirmed.current = undefined;
    return outcome;
  };
}
