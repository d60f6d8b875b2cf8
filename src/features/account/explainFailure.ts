import { SIGNED_IN_ELSEWHERE } from '#/net/codeTexts';
import { codeOf, tellFailure } from '#/net/RequestError';
import { toNavigate } from '#/navigation';

/** What the service answers in some places when it does not know who asks. */
export const UNKNOWN_USER = 1001;

/** Tells the user why a request failed. When the service misses their login, they are led to the sign-in. */
export function explainFailure(failure: unknown, sentence: string, loginCodes: readonly number[] = []) {
  const Code = codeOf(failure) ?? 0;
  const isLoginMissing = loginCodes.includes(Code);
  if (isLoginMissing || Code === SIGNED_IN_ELSEWHERE) toNavigate('Login');
  if (!isLoginMissing) tellFailure(failure, sentence);
}

/** Opens the sign-in when the request has failed because the service has ended the login. */
export function signInAgain(failure: unknown): never {
  if ([SIGNED_IN_ELSEWHERE, 401].includes(codeOf(failure) ?? 0)) toNavigate('Login');
  throw failure;
}
