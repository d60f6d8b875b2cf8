import { ignoreError } from '#/platform/ignoreError';

/** What other people or sockets send may be anything. A number counts as text, all else as none. */
export const textOf = (value: unknown) => (typeof value === 'string' || typeof value === 'number' ? String(value) : '');

/** The same for a number, which may come as a text; nothing for all else. */
export function numberOf(value: unknown) {
  const number = typeof value === 'string' && value !== '' ? Number(value) : value;
  return typeof number === 'number' && Number.isFinite(number) ? number : undefined;
}

function parse(text: string | undefined, open: string, close: string): unknown {
  if (!text?.startsWith(open) || !text.endsWith(close)) return undefined;
  try {
    return JSON.parse(text);
  } catch (error) {
    return ignoreError(error);
  }
}

/**
 * The record in a JSON text, empty when there is none. With a spec such as "price|0" one value of it: the key, then
 * the text that stands in for an empty value.
 */
export function parseObj(text?: string): Record<string, unknown>;
export function parseObj(text: string | undefined, spec: string): unknown;
export function parseObj(text?: string, spec?: string): unknown {
  const record = (parse(text, '{', '}') ?? {}) as Record<string, unknown>;
  if (!spec) return record;
  const [key = '', standIn] = spec.split('|');
  return record[key] || standIn;
}

/** The list in a JSON text, empty when there is none. */
export const parseArray = <Item = unknown>(text?: string) => (parse(text, '[', ']') ?? []) as Item[];

export function isValidJSON(text: string | null | undefined) {
  if (text == null) return false;
  try {
    JSON.parse(text);
    return true;
  } catch {
    return false;
  }
}
