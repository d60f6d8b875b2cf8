import { withoutGaps } from '#/utils/text/sentLength';

function withoutNull(_name: string, value: unknown) {
  return Array.isArray(value) ? withoutGaps(value) : (value ?? undefined);
}

/** The services write `null` for an empty list or a missing record. Here it becomes absence, so that defaults apply. */
export const parseAnswer = (text: string): unknown => JSON.parse(text, text.includes('null') ? withoutNull : undefined);
