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
 * Sends the request of a press. If it fails, the user sees the service's message, or `sentence` when there is none, and
 * the result is `undefined`.
 */
export async function attempt<Answer>(
  request: () => Promise<Answer>,
  sentence: string,
): Promise<{ answer: Answer } | undefined> {
  try {
    return { answer: await request() };
  } catch (failure) {
    // The user who pressed has signed out, so the message would reach somebody else.
    if (!(failure instanceof LoginEndedError)) notices.showError(reasonOf(failure) || sentence);
    return ignoreError(failure);
  }
}
