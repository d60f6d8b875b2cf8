import { buildConfig } from '#/config/buildConfig';
import type { ApiEnvelope } from './contract/call';
import { fetchText } from './http';
import { parseAnswer } from './parseAnswer';
import { dealWithReturnCode, SIGNED_IN_ELSEWHERE } from './returnCodes';
import { currentLogin, SignedInElsewhereError } from './session';

/** The client for the main service's older calls. It resolves with refusals too: the caller has to check `Code`. */
export async function fetchRequest<Answer>(path: string, method: string, body?: unknown) {
  const login = currentLogin();
  const { text } = await fetchText(buildConfig.API_URL_TT + path, {
    method,
    headers: { ...(await login.headers()), 'Content-Type': 'application/json;charset=utf-8' },
    body: body ? JSON.stringify(body) : undefined,
  });
  const answer = (parseAnswer(text) ?? {}) as Answer & ApiEnvelope;
  login.expectCurrent();
  if (answer.Code !== SIGNED_IN_ELSEWHERE) return answer;
  login.end(dealWithReturnCode(answer.Code));
  throw new SignedInElsewhereError('The account is used elsewhere');
}
