import dayjs from 'dayjs';
import { ageOf } from './age';

const AFTERNOON = JSON.stringify({ born: dayjs('1997-07-01 15:30').valueOf() });

test.each([
  [AFTERNOON, '2025-06-30 23:59', 27],
  [AFTERNOON, '2025-07-01 00:00', 28],
  ['{"born":"1997-07-01"}', '2025-07-01 00:00', 28],
  ['{"born":-86400000}', '2025-07-01', 55],
  ['{"born":"soon"}', '2025-07-01', 20],
  ['{}', '2025-07-01', 20],
  ['{"born":', '2025-07-01', 20],
  [undefined, '2025-07-01', 20],
])('the age by %s on %s is %i', (info, now, age) => expect(ageOf(info, dayjs(now))).toBe(age));
