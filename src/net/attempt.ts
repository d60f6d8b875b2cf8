import { ignoreError } from '#/platform/ignoreError';
import { notices } from '#/utils/notices';
import { answerMessage } from './answerMessage';
import type { ApiEnvelope } from './contract/call';
import { HttpError } from './http';
import { serviceMessage } from './returnCodes';
import { LoginEndedError } from './session';

function reasonOf(failure: unknown) {
  if (failure instanceof HttpError) return answerMessage(failure);
  const envelope = (failure ?? {}) as ApiEnvelope;
  return envelope.Code ? serviceMessage(envelope) || envelope.message : '';
}

/**
 * Does what a press asks for and gives its answer. When that fails, the user hears why: in the service's words, else in
 * `sentence`, and the caller gets nothing.
 */
export async function attempt<Answer>(
  request: () => Promise<Answer>,
  sentence: string,
): Promise<{ answer: Answer } | undefined> {
  try {
    return { answer: await request() };
  } catch (failure) {
    // Whoever holds the phone now did not press.
    if (!(failure instanceof LoginEndedError)) notices.showError(reasonOf(failure) || sentence);
    return ignoreError(failure);
  }
}
