import type { ApiEnvelope } from './contract/call';
import { HttpError } from './http';
import { refusalMessage } from './returnCodes';

const REQUEST_TIMEOUT = 408;

/** What the shop service says about a refused request; nothing when it never answered. */
export const answerMessage = (error: unknown) =>
  (error instanceof HttpError && (error.response?.data as ApiEnvelope | undefined)?.message) || '';

/** What a service said when it refused, if only ''; undefined when a failure leaves open what the service has done. */
export function refusalOf(failure: unknown) {
  if (failure instanceof HttpError) {
    const status = failure.response?.status ?? 0;
    const isRefusal = status >= 400 && status < 500 && status !== REQUEST_TIMEOUT;
    return isRefusal ? answerMessage(failure) : undefined;
  }
  const envelope = failure as ApiEnvelope | undefined;
  return envelope?.Code || envelope?.Msg ? refusalMessage(envelope) : undefined;
}
