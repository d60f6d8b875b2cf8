import { SUCCESS } from './codeTexts';
import type { ApiEnvelope } from './contract/call';
import { isRefusal, RequestError } from './RequestError';
import { expectSuccess } from './returnCodes';
import { LoginEndedError } from './session';
import { LOOKUP, withRetry } from './withRetry';

const UNCERTAIN = '網絡不穩定，暫時無法確認是否成功，請稍後查看';

/** Thrown when it stays unknown whether a request was carried out. */
export class UncertainError extends RequestError {
  constructor() {
    super(UNCERTAIN, undefined, { Msg: UNCERTAIN });
  }
}

const needsNoLookup = (failure: unknown) => failure instanceof LoginEndedError || isRefusal(failure);

/**
 * Sends a request that changes something. If its answer is lost or has no `Code`, `look` finds out whether the change
 * was made: it returns true, a record that replaces the answer, or something falsy. If the service refuses `look`, the
 * change was not made; if that gets no answer either, an `UncertainError` is thrown.
 */
export async function withLookup<Answer extends ApiEnvelope, Found>(
  request: () => Promise<Answer>,
  look: () => Promise<Found>,
): Promise<Answer | Found> {
  try {
    return expectSuccess(await request());
  } catch (failure) {
    if (needsNoLookup(failure)) throw failure;
    const found = await withRetry(look, LOOKUP).catch((lookupFailure: unknown) => {
      if (lookupFailure instanceof LoginEndedError) throw lookupFailure;
      if (!isRefusal(lookupFailure)) throw new UncertainError();
      return undefined;
    });
    if (!found) throw failure;
    return found;
  }
}

/** For `withLookup`: turns any answer into a success, for requests whose answers may lack a `Code`. */
export const asSuccess = () => ({ Code: SUCCESS });

/** For `withLookup`, after a record was deleted: whether the service no longer returns it. */
export async function isGone(load: () => Promise<object | undefined>) {
  try {
    return !(await load());
  } catch (failure) {
    if (isRefusal(failure)) return true;
    throw failure;
  }
}

/** For `withLookup`, after a record was changed: whether the service returns it with its new values. */
export const showsChange = <Entry extends object>(entry: Entry | undefined, changed: Partial<Entry>) =>
  Object.entries(changed).every(([name, value]) => entry?.[name as keyof Entry] === value);
