import { withoutMarks } from '#/platform/connections/directionMarks';
import { withoutGaps } from '#/utils/text/sentLength';

function clean(_name: string, value: unknown) {
  if (typeof value === 'string') return withoutMarks(value);
  return Array.isArray(value) ? withoutGaps(value) : (value ?? undefined);
}

/** Matches answers with `null` or with Unicode direction marks, which may be escaped. */
const NEEDS_CLEANING = /null|\\u20[26]/i;

/**
 * Parses an answer. The services send `null` for empty lists and missing records; it is removed, so that defaults
 * apply. Direction marks are removed from texts, as users could reverse the text around them.
 */
export function parseAnswer(text: string): unknown {
  const plain = withoutMarks(text);
  return JSON.parse(plain, NEEDS_CLEANING.test(plain) ? clean : undefined);
}
