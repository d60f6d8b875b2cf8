import { withoutMarks } from '#/platform/connections/directionMarks';
import { withoutGaps } from '#/utils/text/sentLength';

function clean(_name: string, value: unknown) {
  if (typeof value === 'string') return withoutMarks(value);
  return Array.isArray(value) ? withoutGaps(value) : (value ?? undefined);
}

/** A direction mark may be written as such or as its number. */
const NEEDS_CLEANING = /null|\\u20[26]/i;

/**
 * The services write `null` for an empty list or a missing record. Here it becomes absence, so that defaults apply. What
 * people have written comes without marks that change its direction.
 */
export function parseAnswer(text: string): unknown {
  const plain = withoutMarks(text);
  return JSON.parse(plain, NEEDS_CLEANING.test(plain) ? clean : undefined);
}
