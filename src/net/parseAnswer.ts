import { withoutMarks } from '#/platform/connections/directionMarks';
import { withoutGaps } from '#/utils/text/sentLength';

/** For `JSON.parse`, which leaves out members that become undefined. */
function clean(_name: string, value: unknown) {
  if (typeof value === 'string') return withoutMarks(value);
  return Array.isArray(value) ? withoutGaps(value) : (value ?? undefined);
}

/** Matches `null` and escaped direction marks. Parsing without `clean` is several times faster. */
const NEEDS_CLEANING = /null|\\u20[26]/i;

/**
 * Parses an answer. The services send `null` for empty lists and missing records; it is removed, so that defaults
 * apply. Direction marks are removed from texts, as users could reverse the text around them.
 */
export function parseAnswer(text: string): unknown {
  const plain = withoutMarks(text);
  return JSON.parse(plain, NEEDS_CLEANING.test(plain) ? clean : undefined);
}
