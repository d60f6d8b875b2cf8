import { Platform } from 'react-native';
import { noteAnswer } from '#/platform/reportError';
import type { ApiEnvelope } from './contract/call';
import { parseAnswer } from './parseAnswer';
import { RequestError } from './RequestError';

interface JsonRequest {
  method: string;
  address: string;
  query?: object;
  body?: unknown;
  headers: Record<string, string>;
  timeout?: number;
  /** Whether a successful answer may have no content, or only say "OK" after a change. */
  mayLackJson?: boolean;
}

/** Default timeout in ms. The answers of calls with a longer one must still begin within this time. */
const TIMEOUT = 15_000;

function searchOf(query: object = {}) {
  const given = Object.entries(query).filter(([, value]) => value !== undefined && value !== null);
  return given.length ? `?${new URLSearchParams(given.map(([name, value]) => [name, String(value)]))}` : '';
}

function read(text: string): { isJson: boolean; body?: ApiEnvelope } {
  try {
    return { isJson: true, body: parseAnswer(text) as ApiEnvelope };
  } catch {
    return { isJson: false };
  }
}

/** Headers with the user's login, which `session` and `apiClient` set. */
const LOGIN_HEADERS = ['token', 'Authorization'];

/** Statuses of redirects that repeat the request as it was; after the others it becomes a plain GET. */
const REPEATING = [307, 308];

/**
 * Like `fetch`, but a redirect to another host takes neither the user's login nor the request's body along, which may
 * hold a password. The phones' own clients would send them there. A redirect that is not followed counts as a failure.
 */
async function fetchOnPhone(address: string, request: RequestInit, redirectsLeft = 5): Promise<Response> {
  const response = await fetch(address, { ...request, redirect: 'manual' });
  const place = response.status >= 300 && response.status < 400 && response.headers.get('Location');
  if (!place || !redirectsLeft) return response;
  const next = new URL(place, address);
  const isForeign = next.hostname !== new URL(address).hostname;
  const isRepeating = REPEATING.includes(response.status);
  if (isForeign && isRepeating && request.body) return response;
  const headers = new Headers(request.headers);
  if (isForeign) LOGIN_HEADERS.forEach((name) => headers.delete(name));
  const repeated = isRepeating ? request : { signal: request.signal };
  return fetchOnPhone(next.href, { ...repeated, headers }, redirectsLeft - 1);
}

/** Browsers let no script follow redirects by itself. */
const send = Platform.OS === 'web' ? fetch : fetchOnPhone;

/** Fetches a text. The timeout also applies while the body is being received. */
async function fetchText(address: string, request: RequestInit, timeout = TIMEOUT) {
  const abort = new AbortController();
  const timer = setTimeout(() => abort.abort(), timeout);
  // Ends when the answer begins.
  const startTimer = setTimeout(() => abort.abort(), TIMEOUT);
  async function receive() {
    const response = await send(address, { ...request, signal: abort.signal });
    clearTimeout(startTimer);
    noteAnswer(address, true);
    // Trimming also removes a byte order mark, which phones keep at the start of a text.
    return { ok: response.ok, status: response.status, text: (await response.text()).trim() };
  }
  // On iOS, reading the body of a broken connection never settles, not even after an abort.
  const aborted = new Promise<never>((_, reject) => abort.signal.addEventListener('abort', reject));
  try {
    return await Promise.race([receive(), aborted]);
  } catch (error) {
    // A request with a short timeout proves nothing on a slow network.
    if (timeout >= TIMEOUT) noteAnswer(address, false);
    const failure = new RequestError(`${request.method} ${address} got no answer: ${error}`);
    // `reportError` logs no errors with these names.
    throw Object.assign(failure, { name: abort.signal.aborted ? 'TimeoutError' : 'ConnectionError' });
  } finally {
    clearTimeout(timer);
    clearTimeout(startTimer);
  }
}

/** Sends a JSON request and resolves with the JSON of a successful answer. */
export async function requestJson(asked: JsonRequest): Promise<unknown> {
  const { method, address, query, body, headers, timeout, mayLackJson } = asked;
  const request = {
    method,
    headers: body === undefined ? headers : { ...headers, 'Content-Type': 'application/json' },
    body: JSON.stringify(body),
  };
  const ask = () => fetchText(address + searchOf(query), request, timeout);
  let response = await ask();
  // On Android a broken connection yields the part of the body received so far, which may be nothing.
  if (method === 'GET' && mayLackJson && response.ok && !response.text) response = await ask();
  const { ok, status, text } = response;
  const { isJson, body: answer } = read(text);
  if (!ok) throw new RequestError(`${method} ${address} was answered with ${status}`, status, answer);
  if (mayLackJson && !text) return undefined;
  if (mayLackJson && method !== 'GET' && /^(ok|success)$/i.test(text)) return text;
  if (!isJson) throw new RequestError(`${method} ${address} got no JSON`);
  return answer;
}
