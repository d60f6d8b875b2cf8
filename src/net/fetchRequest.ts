import { notices } from '#/utils/notices';
import { buildConfig } from '#/config/buildConfig';
import type { ApiEnvelope } from './contract/call';
import { dealWithReturnCode } from './returnCodes';
import { mainHeaders, session } from './session';

/** The main service's older road: completes with every answer, whatever its `Code`, and the caller tests it. */
export async function fetchRequest<Answer>(path: string, method: string, body?: unknown) {
  const response = await fetch(buildConfig.API_URL_TT + path, {
    method,
    headers: { ...(await mainHeaders()), 'Content-Type': 'application/json;charset=utf-8' },
    body: body ? JSON.stringify(body) : undefined,
  });
  const answer = (await response.json()) as Answer & ApiEnvelope;
  if (answer.Code === 20202) {
    notices.showError(dealWithReturnCode(answer.Code));
    session.forceLogout();
  }
  return answer;
}
