import { pause } from '#/platform/pause';
import { isRefusal, RequestError } from './RequestError';
import { currentLogin } from './session';

const ATTEMPTS = 3;
/** Pause between two attempts, in ms. */
const RETRY_DELAY = 2000;

/**
 * Repeats a request that got no answer, or only an error page of an overloaded server. For data that users have paid
 * for or that the app cannot do without. Once the login has ended, it is not sent again, as that would be the next
 * user's request.
 */
export async function withRetry<Answer>(request: () => Promise<Answer>, attempts = ATTEMPTS): Promise<Answer> {
  const login = currentLogin();
  try {
    return await request();
  } catch (error) {
    const hasReason = !(error instanceof RequestError) || isRefusal(error) || error.text;
    if (hasReason || attempts === 1) throw error;
    await pause(RETRY_DELAY);
    login.expectCurrent();
    return withRetry(request, attempts - 1);
  }
}
