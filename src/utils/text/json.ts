import { reportError } from '#/platform/reportError';

/** Reads a text from untrusted data; numbers count as text, everything else as ''. */
export const textOf = (value: unknown) => (typeof value === 'string' || typeof value === 'number' ? String(value) : '');

/** Reads a number, or a text with a number, from untrusted data; undefined for everything else. */
export function numberOf(value: unknown) {
  const number = typeof value === 'string' && value !== '' ? Number(value) : value;
  return typeof number === 'number' && Number.isFinite(number) ? number : undefined;
}

function parse(text: unknown, open: string, close: string): unknown {
  const json = textOf(text).trim();
  if (!json.startsWith(open) || !json.endsWith(close)) return undefined;
  try {
    return JSON.parse(json);
  } catch (error) {
    return reportError(error);
  }
}

/**
 * Parses a JSON record; an invalid one counts as empty. A `spec` such as "price|0" returns the value of a single key,
 * with a default for a value that is missing, empty, 0 or false.
 */
export function parseObj(text?: string): Record<string, unknown>;
export function parseObj(text: string | undefined, spec: string): unknown;
export function parseObj(text?: string, spec?: string): unknown {
  const record = (parse(text, '{', '}') ?? {}) as Record<string, unknown>;
  if (!spec) return record;
  const [key = '', standIn] = spec.split('|');
  return record[key] || standIn;
}

/** Parses a JSON list; an invalid one counts as empty. */
export const parseArray = <Item = unknown>(text?: string) => (parse(text, '[', ']') ?? []) as Item[];

export function isValidJSON(text: string | null | undefined) {
  try {
    JSON.parse(text ?? '');
    return true;
  } catch {
    return false;
  }
}
