import { toNavigate } from '#/navigation';
import { SIGNED_IN_ELSEWHERE } from '#/net/codeTexts';
import { codeOf, tellFailure } from '#/net/RequestError';

/** Error code of some calls when the service does not recognise the user. */
export const UNKNOWN_USER = 1001;

/** Shows why a request failed, and opens the sign-in if the login has ended. For `loginCodes` it only opens that. */
export function explainFailure(failure: unknown, sentence: string, loginCodes: readonly number[] = []) {
  const code = codeOf(failure);
  if (code !== undefined && loginCodes.includes(code)) return toNavigate('Login');
  if (code === SIGNED_IN_ELSEWHERE) toNavigate('Login');
  tellFailure(failure, sentence);
}

/** Passes on why a request has failed, and opens the sign-in if the login has ended. For comments, the code is also 401. */
export function signInAgain(failure: unknown): never {
  const code = codeOf(failure);
  if (code === SIGNED_IN_ELSEWHERE || code === 401) toNavigate('Login');
  throw failure;
}
