import { SUCCESS } from './codeTexts';
import type { ApiEnvelope } from './contract/call';
import { RequestError, tellFailure } from './RequestError';

/** Whether an answer exists and its `Code` means success. */
export const isSuccess = <Answer extends ApiEnvelope>(
  answer: Answer | undefined,
): answer is Answer & { Code: typeof SUCCESS } => answer?.Code === SUCCESS;

/**
 * Throws unless `Code` means success. Needed for `older` calls, which resolve with errors, too, and for main-service
 * answers without a `Code`, which the client lets through.
 */
export function expectSuccess<Answer extends ApiEnvelope>(answer: Answer) {
  if (isSuccess(answer)) return answer;
  // An answer without code and message counts like no answer: the request may have been carried out.
  throw new RequestError(`Answered with the code ${answer.Code}`, answer.Code || answer.Msg ? 200 : undefined, answer);
}

/** Like `expectSuccess`, but also shows the error to the user. */
export function expectSuccessOrWarn<Answer extends ApiEnvelope>(answer: Answer) {
  try {
    return expectSuccess(answer);
  } catch (failure) {
    tellFailure(failure);
    throw failure;
  }
}
