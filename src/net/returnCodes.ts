import { SUCCESS } from './codeTexts';
import type { ApiEnvelope } from './contract/call';
import { RequestError, tellFailure } from './RequestError';

/** Also takes an answer that is missing. */
export const isSuccess = <Answer extends ApiEnvelope>(
  answer: Answer | undefined,
): answer is Answer & { Code: typeof SUCCESS } => answer?.Code === SUCCESS;

/**
 * Throws unless `Code` is success: for `older` calls, which complete with refusals, and for records of the main service,
 * whose answers without a `Code` get past the client.
 */
export function expectSuccess<Answer extends ApiEnvelope>(answer: Answer) {
  if (isSuccess(answer)) return answer;
  // An answer that says nothing tells as little as none.
  throw new RequestError(`Answered with the code ${answer.Code}`, answer.Code || answer.Msg ? 200 : undefined, answer);
}

/** The same, and shows the user why it failed. */
export function expectSuccessOrWarn<Answer extends ApiEnvelope>(answer: Answer) {
  try {
    return expectSuccess(answer);
  } catch (failure) {
    tellFailure(failure);
    throw failure;
  }
}
