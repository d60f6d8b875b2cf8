import { pause } from '#/platform/pause';
import { isRefusal, RequestError } from './RequestError';

const ATTEMPTS = 3;
/** Pause between two attempts, in ms. */
const RETRY_DELAY = 2000;

/**
 * Repeats a request that got no answer, or only an error page of an overloaded server. For data that users have paid
 * for or that the app cannot do without.
 */
export async function withRetry<Answer>(request: () => Promise<Answer>, attempts = ATTEMPTS): Promise<Answer> {
  try {
    return await request();
  } catch (error) {
    const hasReason = !(error instanceof RequestError) || isRefusal(error) || error.text;
    if (hasReason || attempts === 1) throw error;
    await pause(RETRY_DELAY);
    return withRetry(request, attempts - 1);
  }
}
