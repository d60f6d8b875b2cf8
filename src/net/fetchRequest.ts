import { buildConfig } from '#/config/buildConfig';
import { notices } from '#/utils/notices';
import { apiClient } from './apiClient';
import { dealWithReturnCode, SIGNED_IN_ELSEWHERE } from './codeTexts';
import type { ApiEnvelope } from './contract/call';
import { RequestError } from './RequestError';
import { session } from './session';

/**
 * Sends the older calls of the main service. Resolves with errors, too, so answers have to be checked with
 * `expectSuccess`.
 */
export async function fetchRequest<Answer>(path: string, body?: unknown) {
  const options = { body, showError: false };
  const answer = await apiClient.post(path, options, { baseURL: buildConfig.API_URL_TT }).catch((failure) => {
    if (!(failure instanceof RequestError && failure.body)) throw failure;
    const hasEndedLogin = failure.Code === SIGNED_IN_ELSEWHERE && !session.getToken();
    // The error is shown after a delay, or the caller's own message would cover it.
    if (hasEndedLogin) setTimeout(() => notices.showError(dealWithReturnCode(failure.Code)));
    return failure.body;
  });
  return (answer ?? {}) as Answer & ApiEnvelope;
}
