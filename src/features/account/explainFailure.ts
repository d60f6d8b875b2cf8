import { toNavigate } from '#/navigation';
import { SIGNED_IN_ELSEWHERE } from '#/net/codeTexts';
import { codeOf, tellFailure } from '#/net/RequestError';

/** Error code of some calls when the service does not recognise the user. */
export const UNKNOWN_USER = 1001;

/** Shows the user why a request failed. If the service no longer knows the login, the sign-in opens. */
export function explainFailure(failure: unknown, sentence: string, loginCodes: readonly number[] = []) {
  const code = codeOf(failure) ?? 0;
  const isLoginMissing = loginCodes.includes(code);
  if (isLoginMissing || code === SIGNED_IN_ELSEWHERE) toNavigate('Login');
  if (!isLoginMissing) tellFailure(failure, sentence);
}

/** Opens the sign-in when a request has failed because the login has ended. */
export function signInAgain(failure: unknown): never {
  if ([SIGNED_IN_ELSEWHERE, 401].includes(codeOf(failure) ?? 0)) toNavigate('Login');
  throw failure;
}
