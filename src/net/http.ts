import { parseAnswer } from './parseAnswer';

/** A request that never was answered, or whose answer is a refusal or no JSON. */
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
  /** Milliseconds. */
  timeout: number;
}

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

/** Sends JSON and completes with the JSON that comes back. */
export async function requestJson({ method, address, query, body, headers, timeout }: JsonRequest): Promise<unknown> {
  const abort = new AbortController();
  const timer = setTimeout(() => abort.abort(), timeout);
  try {
    const response = await fetch(address + searchOf(query), {
      method,
      headers: body === undefined ? headers : { ...headers, 'Content-Type': 'application/json' },
      body: JSON.stringify(body),
      signal: abort.signal,
    });
    const { data, isJson } = parse(await response.text());
    const { ok, status } = response;
    if (!ok || !isJson) throw new HttpError(`${method} ${address} was answered with ${status}`, { status, data });
    return data;
  } catch (error) {
    throw error instanceof HttpError ? error : new HttpError(`${method} ${address} got no answer: ${error}`);
  } finally {
    clearTimeout(timer);
  }
}
