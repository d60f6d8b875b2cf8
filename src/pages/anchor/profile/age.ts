import dayjs, { type ConfigType } from 'dayjs';
import { parseObj } from '#/utils/text/json';

/** Shown for those who have told no birth date. */
const USUAL_AGE = 20;

/** The age in whole years, from the `info` of a certification. */
export function ageOf(info: string | undefined, now = dayjs()) {
  const born = dayjs((parseObj(info).born as ConfigType) ?? null);
  return born.isValid() ? now.diff(born.startOf('day'), 'year') : USUAL_AGE;
}
