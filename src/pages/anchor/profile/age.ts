import dayjs, { type ConfigType } from 'dayjs';
import { parseObj } from '#/utils/text/json';

/** The default age when no birth date is known. */
const USUAL_AGE = 20;

/** The anchor's age in years, from the `info` of their certification. */
export function ageOf(info: string | undefined, now = dayjs()) {
  // Null is an invalid date, but undefined would be the current time.
  const born = dayjs((parseObj(info).born as ConfigType) ?? null);
  return born.isValid() ? now.diff(born.startOf('day'), 'year') : USUAL_AGE;
}
