import { parseAnswer } from './parseAnswer';

/** The request got no answer (then `response` is absent), an error status, or an answer that is not JSON. */
export class HttpError extends Error {
  constructor(
    message: string,
    readonly response?: { status: number; data: unknown },
  ) {
    super(message);
  }
}

interface JsonRequest {
  method: string;
  address: string;
  query?: object;
  body?: unknown;
  headers: Record<string, string>;
  timeout?: number;
}

/** In ms. */
const TIMEOUT = 15_000;

function searchOf(query: object = {}) {
  const given = Object.entries(query).filter(([, value]) => value !== undefined && value !== null);
  return given.length ? `?${new URLSearchParams(given.map(([name, value]) => [name, String(value)]))}` : '';
}

function parse(text: string) {
  try {
    return { data: text ? parseAnswer(text) : undefined, isJson: true };
  } catch {
    return { data: text, isJson: false };
  }
}

/** Resolves with any answer, whatever its status. Rejects when there is none within the timeout. */
export async function fetchText(address: string, request: RequestInit, timeout = TIMEOUT) {
  const abort = new AbortController();
  const timer = setTimeout(() => abort.abort(), timeout);
  try {
    const response = await fetch(address, { ...request, signal: abort.signal });
    return { ok: response.ok, status: response.status, text: await response.text() };
  } catch (error) {
    throw new HttpError(`${request.method} ${address} got no answer: ${error}`);
  } finally {
    clearTimeout(timer);
  }
}

/** Sends a JSON request and resolves with the JSON of the answer. */
export async function requestJson({ method, address, query, body, headers, timeout }: JsonRequest): Promise<unknown> {
  const request = {
    method,
    headers: body === undefined ? headers : { ...headers, 'Content-Type': 'application/json' },
    body: JSON.stringify(body),
  };
  const { ok, status, text } = await fetchText(address + searchOf(query), request, timeout);
  const { data, isJson } = parse(text);
  if (!ok || !isJson) throw new HttpError(`${method} ${address} was answered with ${status}`, { status, data });
  return data;
}
