import { retry } from '#/platform/retry';
import { isRefusal, RequestError } from './RequestError';
import { currentLogin } from './session';

const isLostOrOverloaded = (error: unknown) => error instanceof RequestError && !isRefusal(error) && !error.text;

/** For asking what became of a lost request. A silent service is asked once, as its timeout exceeds `patience`. */
export const LOOKUP = { attempts: 4, patience: 8000 };

/**
 * Repeats a request that got no answer, or only an error page of an overloaded server. For data that users have paid
 * for or that the app cannot do without. Once the login has ended, it is not sent again, as that would be the next
 * user's request. An attempt that fails after `patience` ms is the last.
 */
export function withRetry<Answer>(
  request: () => Promise<Answer>,
  { attempts, patience } = { attempts: 3, patience: Infinity },
) {
  const login = currentLogin();
  const start = Date.now();
  async function send() {
    login.expectCurrent();
    return request();
  }
  const isWorthIt = (error: unknown) => isLostOrOverloaded(error) && Date.now() - start < patience;
  return retry(send, { attempts, firstPause: 2000, longestPause: 2000 }, isWorthIt);
}
