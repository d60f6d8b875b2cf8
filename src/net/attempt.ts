import { reportError } from '#/platform/reportError';
import { tellFailure } from './RequestError';

/**
 * Sends a request that the user has triggered. If it fails, the user sees the service's message, or `sentence` when
 * there is none, and the result is `undefined`. `show` replaces the usual toast.
 */
export async function attempt<Answer>(
  request: () => Promise<Answer>,
  sentence: string,
  show?: (message: string) => void,
): Promise<{ answer: Answer } | undefined> {
  try {
    return { answer: await request() };
  } catch (failure) {
    tellFailure(failure, sentence, show);
    reportError(failure);
    return undefined;
  }
}
