import { i18n } from '../i18n';

// Durations in seconds.
export const MINUTE = 60;
export const HOUR = 3600;
export const DAY = 86400;
const DAYS_PER_YEAR = 365;
const YEAR = DAYS_PER_YEAR * DAY;

/** The maximum difference between the clocks of the phone and the services, in seconds. */
export const CLOCK_ERROR = 600;

export const nowInSeconds = () => Math.floor(Date.now() / 1000);
const twoDigits = (value: number) => String(value).padStart(2, '0');

/** A time as services send it: epoch seconds or milliseconds, or a date text, which is local without a time zone. */
export type RecordTime = number | string;

/** Numbers from here on are milliseconds; as seconds they would be after the year 5000. */
const FIRST_MILLISECONDS = 1e11;

/** Matches "2026-03-01 08:00:00", which JavaScript engines parse differently or not at all. */
const LOCAL_TIME = /^(\d{4})[-/](\d{1,2})[-/](\d{1,2})(?:[T ](\d{1,2}):(\d\d)(?::(\d\d)(?:\.\d+)?)?)?$/;

/** Placeholder that services send for an unset date. */
const UNSET_TIME = '0001-01-01';

/** Converts a time to epoch milliseconds; NaN when it is missing or invalid. */
export function readTime(time: RecordTime = ''): number {
  const text = String(time);
  const epoch = Number(time);
  // Services also send 0 or an empty text for an unset date.
  if (epoch === 0 || text.startsWith(UNSET_TIME)) return NaN;
  if (epoch) return Math.abs(epoch) < FIRST_MILLISECONDS ? epoch * 1000 : epoch;
  const local = LOCAL_TIME.exec(text);
  if (!local) return Date.parse(text);
  const [, year, month, day, hour, minute, second] = local.map((part = '0') => Number(part));
  return new Date(year!, month! - 1, day, hour, minute, second).getTime();
}

/** Formats how long ago a time was, in steps of half an hour at first; '' when there is no valid time. */
export function dealTime(time: RecordTime) {
  const age = nowInSeconds() - Math.floor(readTime(time) / 1000);
  if (Number.isNaN(age)) return '';
  if (age <= HOUR / 2) return i18n('justNow');
  if (age <= HOUR) return `30${i18n('minBefore')}`;
  if (age <= DAY) return Math.round(age / HOUR) + i18n('hourBefore');
  if (age <= YEAR) return Math.round(age / DAY) + i18n('dayBefore');
  return Math.floor(age / YEAR) + i18n('yearBefore');
}

const minutesAndSeconds = (seconds: number) =>
  `${twoDigits(Math.floor(seconds / MINUTE) % 60)}:${twoDigits(seconds % 60)}`;

/** Formats seconds as HH:MM:SS. */
export function formatDuration(seconds: number) {
  const whole = Math.floor(seconds);
  return `${twoDigits(Math.floor(whole / HOUR))}:${minutesAndSeconds(whole)}`;
}

/** Formats seconds as MM:SS, or as HH:MM:SS from one hour on. */
export function formatSeconds(seconds: number | string) {
  const whole = Math.trunc(Number(seconds)) || 0;
  return whole < HOUR ? minutesAndSeconds(whole) : formatDuration(whole);
}

/** Formats seconds as MM:SS, with more than 59 minutes if needed. */
export function formatTime(seconds: number) {
  const whole = Math.trunc(seconds) || 0;
  return `${twoDigits(Math.trunc(whole / MINUTE))}:${twoDigits(whole % 60)}`;
}

/** Formats the time left until a cloud file or a share link expires; '' without an expiry date. */
export function calcExpireTime(time?: RecordTime) {
  const left = Math.floor(readTime(time) / 1000) - nowInSeconds();
  if (Number.isNaN(left)) return '';
  if (left <= 0) return '已過期';
  const days = Math.floor(left / DAY);
  if (days <= DAYS_PER_YEAR) return `${days}天后过期`;
  return `${Math.floor(days / DAYS_PER_YEAR)}年${days % DAYS_PER_YEAR}天后过期`;
}

/** Days, hours, minutes and seconds of a countdown, each with at least two digits. */
export function diffTimeHelper(milliseconds: number) {
  const seconds = Math.max(0, Math.floor(milliseconds / 1000));
  return {
    days: twoDigits(Math.floor(seconds / DAY)),
    hours: twoDigits(Math.floor(seconds / HOUR) % 24),
    mins: twoDigits(Math.floor(seconds / MINUTE) % 60),
    secs: twoDigits(seconds % 60),
  };
}
