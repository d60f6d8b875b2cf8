import { SUCCESS } from './codeTexts';
import type { ApiEnvelope } from './contract/call';
import { RequestError } from './RequestError';

/** Whether an answer exists and its `Code` means success. */
export const isSuccess = <Answer extends ApiEnvelope>(
  answer: Answer | undefined,
): answer is Answer & { Code: typeof SUCCESS } => answer?.Code === SUCCESS;

/**
 * Throws unless `Code` means success. Always needed for `older` calls, which complete even when they are refused. Other
 * calls reject refusals, but not an answer of the main service without a `Code`: a list may take that for empty, but a
 * press must not take it for a success. The shop service never sends a `Code`.
 */
export function expectSuccess<Answer extends ApiEnvelope>(answer: Answer) {
  if (isSuccess(answer)) return answer;
  // Without code and message the request may have been carried out, so the error is no refusal: it has no status.
  const status = answer.Code || answer.Msg ? 200 : undefined;
  throw new RequestError(`Answered with the code ${answer.Code}`, status, answer);
}
