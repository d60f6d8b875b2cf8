import { notices } from '#/utils/notices';
import { buildConfig } from '#/config/buildConfig';
import type { ApiEnvelope } from './contract/call';
import { HttpError, requestJson } from './http';
import { isRefused, refusalMessage, SIGNED_IN_ELSEWHERE } from './returnCodes';
import { currentLogin, type Login, session, shopAuth } from './session';

export interface RequestOptions {
  /** Values for the path's segments that begin with a colon. */
  params?: Record<string, string | number>;
  query?: object;
  body?: unknown;
  /** False keeps the service's message from the user. */
  showError?: boolean;
}

interface Overrides {
  baseURL?: string;
  timeout?: number;
}

type Method = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';

const SHOP_LOGIN_PATH = '/c/tt/token2token';

const fillPath = (path: string, params: RequestOptions['params'] = {}) =>
  path.replace(/\/:(\w+)/g, (_, name: string) => `/${encodeURIComponent(params[name] ?? '')}`);

async function beforeFetch(login: Login) {
  return {
    ...(__DEV__ && { 'Cache-Control': 'no-cache' }),
    ...(shopAuth.token && { Authorization: `Bearer ${shopAuth.token}` }),
    ...(await login.headers()),
  };
}

/** Returns successful answers and throws refusals. The shop service's answers have no `Code` and count as success. */
function afterFetch<Answer>(body: Answer, showError: boolean, login: Login) {
  const envelope = (body ?? {}) as ApiEnvelope;
  if (!isRefused(envelope)) return body;
  const reason = showError ? refusalMessage(envelope) : undefined;
  if (envelope.Code === SIGNED_IN_ELSEWHERE) login.end(reason);
  else if (reason) notices.showError(reason);
  throw body;
}

const serverFaults: Partial<Record<number, string>> = { 404: '服務資源不存在', 500: '服務器異常錯誤' };

/** Handles a failed request by the `Code` in the answer's body, not by its HTTP status. */
function errorFetch(error: unknown, showError: boolean, login: Login): never {
  const envelope: ApiEnvelope = (error instanceof HttpError && error.response?.data) || {};
  const fault = serverFaults[envelope.Code ?? 0];
  if (envelope.Code === 401) login.end();
  else if (showError && fault && (envelope.Msg || envelope.message))
    notices.alert('系統提示', fault, [{ text: '關閉提示' }]);
  throw error;
}

/** The shop login completes a moment after the main login. A request refused with 401 before that is sent again. */
async function sendToShop(send: () => Promise<unknown>, login: Login) {
  const isEarly = session.getToken() && !shopAuth.token;
  try {
    return await send();
  } catch (error) {
    if (!isEarly || !(error instanceof HttpError) || error.response?.status !== 401) throw error;
    if (!shopAuth.token) await session.loginAtShop();
    // If another user has signed in meanwhile, the request must not be sent with their shop login.
    login.expectCurrent();
    return send();
  }
}

async function onFetch<Answer>(
  method: Method,
  path: string,
  { params, query, body, showError = true }: RequestOptions = {},
  { baseURL = buildConfig.API_URL, timeout }: Overrides = {},
) {
  const address = baseURL + fillPath(path, params);
  const login = currentLogin();
  const send = async () =>
    requestJson({ method, address, query, body, headers: await beforeFetch(login), timeout }).finally(
      login.expectCurrent,
    );
  const needsShopLogin = baseURL === buildConfig.API_URL && path !== SHOP_LOGIN_PATH;
  const answer = await (needsShopLogin ? sendToShop(send, login) : send()).catch((error: unknown) =>
    errorFetch(error, showError, login),
  );
  return afterFetch(answer as Answer, showError, login);
}

const as =
  (method: Method) =>
  <Answer>(path: string, options?: RequestOptions, overrides?: Overrides) =>
    onFetch<Answer>(method, path, options, overrides);

/** The client of both services; completes with the answer's body. */
export const apiClient = {
  get: as('GET'),
  post: as('POST'),
  put: as('PUT'),
  patch: as('PATCH'),
  delete: as('DELETE'),
};
