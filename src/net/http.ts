import { safeFetch } from '#/platform/connections/safeFetch';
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
  /** Whether a successful answer may have no content. */
  mayBeEmpty?: boolean;
}

/** Default timeout in ms. */
const TIMEOUT = 15_000;

function searchOf(query: object = {}) {
  const given = Object.entries(query).filter(([, value]) => value !== undefined && value !== null);
  return given.length ? `?${new URLSearchParams(given.map(([name, value]) => [name, String(value)]))}` : '';
}

function read(text: string): { isJson: boolean; body?: unknown } {
  // Trimming also removes a byte order mark, which phones keep at the start of a text.
  const content = text.trim();
  try {
    return { isJson: true, body: content ? parseAnswer(content) : undefined };
  } catch {
    return { isJson: false };
  }
}

/** Fetches a text. The timeout also applies while the body is being received. */
async function fetchText(address: string, request: RequestInit, timeout = TIMEOUT) {
  const abort = new AbortController();
  const timer = setTimeout(() => abort.abort(), timeout);
  async function receive() {
    const response = await safeFetch(address, { ...request, signal: abort.signal });
    noteAnswer(address, true);
    return { ok: response.ok, status: response.status, text: await response.text() };
  }
  // On iOS, reading the body of a broken connection never settles, not even after an abort.
  const silence = new Promise<never>((_, reject) => abort.signal.addEventListener('abort', reject));
  try {
    return await Promise.race([receive(), silence]);
  } catch (error) {
    // A request with a short timeout proves nothing on a slow network.
    if (timeout >= TIMEOUT) noteAnswer(address, false);
    const reason = abort.signal.aborted ? 'timeout' : error;
    const failure = new RequestError(`${request.method} ${address} got no answer: ${reason}`);
    throw Object.assign(failure, { name: 'ConnectionError' });
  } finally {
    clearTimeout(timer);
  }
}

/** Sends a JSON request and resolves with the JSON of a successful answer. */
export async function requestJson({
  method,
  address,
  query,
  body,
  headers,
  timeout,
  mayBeEmpty,
}: JsonRequest): Promise<unknown> {
  const request = {
    method,
    headers: body === undefined ? headers : { ...headers, 'Content-Type': 'application/json' },
    body: JSON.stringify(body),
  };
  const { ok, status, text } = await fetchText(address + searchOf(query), request, timeout);
  const { isJson, body: answer } = read(text);
  if (!ok)
    throw new RequestError(
      `${method} ${address} was answered with ${status}`,
      status,
      answer as ApiEnvelope | undefined,
    );
  // On Android a broken connection yields the part of the body received so far, which may be nothing.
  if (!isJson || (!text.trim() && !mayBeEmpty)) throw new RequestError(`${method} ${address} got no JSON`);
  return answer;
}
