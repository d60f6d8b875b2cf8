import { buildConfig } from '#/config/buildConfig';
import { mayTell } from '#/utils/notices';
import { dealWithReturnCode, SIGNED_IN_ELSEWHERE, SUCCESS } from './codeTexts';
import type { ApiEnvelope } from './contract/call';
import { requestJson } from './http';
import { RequestError, tellFailure } from './RequestError';
import { currentLogin, type Login, session, shopAuth } from './session';

export interface RequestOptions {
  /** Values for the path's placeholders, such as `:id`. */
  params?: Record<string, string | number>;
  query?: object;
  body?: unknown;
  /** Whether the user sees the service's error message; true by default, except within `quietly`. */
  showError?: boolean;
}

interface Overrides {
  baseURL?: string;
  timeout?: number;
  /** For the main service's older calls: sent without the shop login; only a sign-in elsewhere ends the login. */
  isOlder?: boolean;
}

type Method = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';

const SHOP_LOGIN_PATH = '/c/tt/token2token';

const fillPath = (path: string, params: RequestOptions['params'] = {}) =>
  path.replace(/\/:(\w+)/g, (_, name: string) => `/${encodeURIComponent(params[name] ?? '')}`);

async function beforeFetch(login: Login, isOlder?: boolean) {
  return {
    ...(__DEV__ && { 'Cache-Control': 'no-cache' }),
    ...(shopAuth.token && !isOlder && { Authorization: `Bearer ${shopAuth.token}` }),
    ...(await login.headers()),
  };
}

/** The request to which an answer or a failure belongs. */
interface Sent extends Pick<Overrides, 'isOlder'> {
  path: string;
  showError: boolean;
  login: Login;
}

/** Returns successful answers, also those without a `Code`, as the shop service sends them. Throws the others. */
function afterFetch<Answer>(body: Answer, { path, showError, login, isOlder }: Sent) {
  const envelope = (body ?? {}) as ApiEnvelope;
  if (!envelope.Code || envelope.Code === SUCCESS) return body;
  const refusal = new RequestError(`${path} refused with the code ${envelope.Code}`, 200, envelope);
  if (envelope.Code === SIGNED_IN_ELSEWHERE) {
    // The reason for the sign-out is shown even when `showError` is false; for older calls in our own words.
    refusal.isTold = true;
    login.end(isOlder ? dealWithReturnCode(SIGNED_IN_ELSEWHERE) : refusal.text);
  } else if (showError) {
    tellFailure(refusal, dealWithReturnCode(envelope.Code));
  }
  throw refusal;
}

/**
 * Handles a failed request by the `Code` in the answer's body, not by its HTTP status. Here 401 ends the login, not
 * `SIGNED_IN_ELSEWHERE` as in good answers; for older calls `SIGNED_IN_ELSEWHERE` does in both.
 */
function errorFetch(failure: unknown, { showError, login, isOlder }: Sent): never {
  if (!(failure instanceof RequestError)) throw failure;
  const endsLogin = failure.Code === (isOlder ? SIGNED_IN_ELSEWHERE : 401);
  if (endsLogin) login.end(isOlder ? dealWithReturnCode(SIGNED_IN_ELSEWHERE) : undefined);
  else if (showError && failure.isFault) tellFailure(failure);
  throw failure;
}

/** Minimum time in ms between two renewals, since the shop may refuse every login of a blocked user. */
const RENEWAL_PAUSE = 60_000;

/**
 * The shop login completes shortly after the main login, and expires earlier. A request that is refused with 401 is
 * repeated after a new shop login.
 */
async function sendToShop(send: () => Promise<unknown>, login: Login) {
  const used = shopAuth.token;
  try {
    return await send();
  } catch (error) {
    if (!session.getToken() || !(error instanceof RequestError) || error.status !== 401) throw error;
    // Otherwise the request came before the shop login, or another refused one has renewed that or is renewing it.
    const hasExpired = used && shopAuth.token === used;
    if (hasExpired) {
      if (Date.now() - (shopAuth.droppedAt ?? 0) < RENEWAL_PAUSE) throw error;
      Object.assign(shopAuth, { token: undefined, droppedAt: Date.now() });
    }
    if (!shopAuth.token) await session.loginAtShop();
    // The request must not be repeated with the shop login of another user who has signed in meanwhile.
    login.expectCurrent();
    return send();
  }
}

async function onFetch<Answer>(
  method: Method,
  path: string,
  { params, query, body, showError = mayTell() }: RequestOptions = {},
  { baseURL = buildConfig.API_URL, timeout, isOlder }: Overrides = {},
) {
  const address = baseURL + fillPath(path, params);
  const login = currentLogin();
  const isShop = baseURL === buildConfig.API_URL;
  const send = async () =>
    requestJson({
      method,
      address,
      query,
      body,
      headers: await beforeFetch(login, isOlder),
      timeout,
      // Only the shop service answers some requests without JSON.
      mayLackJson: isShop,
      // Not `then`: after a logout, failures must not reach the next user either.
    }).finally(login.expectCurrent);
  const needsShopLogin = isShop && path !== SHOP_LOGIN_PATH;
  const sent = { path, showError, login, isOlder };
  const sending = needsShopLogin ? sendToShop(send, login) : send();
  const answer = await sending.catch((failure) => errorFetch(failure, sent));
  return afterFetch(answer as Answer, sent);
}

const withMethod =
  (method: Method) =>
  <Answer>(path: string, options?: RequestOptions, overrides?: Overrides) =>
    onFetch<Answer>(method, path, options, overrides);

/** The client of both services; resolves with the answer's body. */
export const apiClient = {
  get: withMethod('GET'),
  post: withMethod('POST'),
  put: withMethod('PUT'),
  patch: withMethod('PATCH'),
  delete: withMethod('DELETE'),
};
