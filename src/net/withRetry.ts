import { retry } from '#/platform/retry';
import { isRefusal, RequestError } from './RequestError';
import { currentLogin } from './session';

const hasNoReason = (error: unknown) => error instanceof RequestError && !isRefusal(error) && !error.text;

/**
 * Repeats a request that got no answer, or only an error page of an overloaded server. For data that users have paid
 * for or that the app cannot do without. Once the login has ended, it is not sent again, as that would be the next
 * user's request.
 */
export function withRetry<Answer>(request: () => Promise<Answer>, attempts = 3) {
  const login = currentLogin();
  async function send() {
    login.expectCurrent();
    return request();
  }
  return retry(send, { attempts, firstPause: 2000, longestPause: 2000 }, hasNoReason);
}
