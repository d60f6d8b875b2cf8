// Functions that need dayjs are kept apart from time.ts, so that the first tab can open before dayjs is loaded.
import dayjs from 'dayjs';
import { DAY, HOUR, MINUTE, readTime, type RecordTime } from './time';

/** Formats a record's time in the device's time zone; '' when it is invalid. */
export function formatDate(time: RecordTime | undefined, pattern = 'YYYY-MM-DD HH:mm:ss') {
  const date = dayjs(readTime(time));
  return date.isValid() ? date.format(pattern) : '';
}

/** Formats hour and minute as "0905". */
export const dealTime4 = (seconds: number) => dayjs.unix(seconds).format('HHmm');

export const dealTime5 = (seconds: number) => dayjs.unix(seconds).format('YYYY-MM-DD');

const WEEKDAYS = ['星期日', '星期一', '星期二', '星期三', '星期四', '星期五', '星期六'];

/** Formats the time of a chat message, with more of its date the older it is. */
export function formatChatTime(value: RecordTime | undefined) {
  const date = dayjs(readTime(value));
  if (!date.isValid()) return '';
  const now = dayjs();
  const age = now.diff(date, 'second', true);
  const clockFormat = { hour: '2-digit', minute: '2-digit' } as const;
  const clock = () => date.toDate().toLocaleTimeString([], clockFormat);

  if (age < MINUTE) return '剛剛';
  if (age < HOUR) return `${Math.floor(age / MINUTE)}分钟前`;
  if (date.isSame(now, 'day')) return clock();
  if (date.isSame(now.subtract(DAY, 'second'), 'day')) return `昨天 ${clock()}`;
  // An earlier day of this week, which begins on Sunday.
  if (age <= 7 * DAY && now.day() > date.day()) return `${WEEKDAYS[date.day()]} ${clock()}`;
  const year = date.isSame(now, 'year') ? undefined : 'numeric';
  return date.toDate().toLocaleString([], { year, month: 'short', day: '2-digit', ...clockFormat });
}
