import { toNavigate } from '#/navigation';
import { SIGNED_IN_ELSEWHERE } from '#/net/codeTexts';
import { codeOf, tellFailure } from '#/net/RequestError';

/** Error code of some calls when the service does not recognise the user. */
export const UNKNOWN_USER = 1001;

/** Shows why a request failed, and opens the sign-in if the login has ended. `loginCodes` open it without a message. */
export function explainFailure(failure: unknown, sentence: string, loginCodes: readonly number[] = []) {
  const code = codeOf(failure);
  const isLoginMissing = code !== undefined && loginCodes.includes(code);
  if (isLoginMissing || code === SIGNED_IN_ELSEWHERE) toNavigate('Login');
  if (!isLoginMissing) tellFailure(failure, sentence);
}

/** Opens the sign-in when a request has failed because the login has ended. */
export function signInAgain(failure: unknown): never {
  const code = codeOf(failure);
  if (code === SIGNED_IN_ELSEWHERE || code === 401) toNavigate('Login');
  throw failure;
}
