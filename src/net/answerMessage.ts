import type { ApiEnvelope } from './contract/call';
import { HttpError } from './http';
import { refusalMessage } from './returnCodes';

const REQUEST_TIMEOUT = 408;

/** The shop service's message about a refused request; '' when it never answered. */
export const answerMessage = (error: unknown) =>
  (error instanceof HttpError && (error.response?.data as ApiEnvelope | undefined)?.message) || '';

/** The message of a refusal, which may be ''. `undefined` when the request may have been carried out all the same. */
export function refusalOf(failure: unknown) {
  if (failure instanceof HttpError) {
    const status = failure.response?.status ?? 0;
    const isRefusal = status >= 400 && status < 500 && status !== REQUEST_TIMEOUT;
    return isRefusal ? answerMessage(failure) : undefined;
  }
  const envelope = failure as ApiEnvelope | undefined;
  return envelope?.Code || envelope?.Msg ? refusalMessage(envelope) : undefined;
}
