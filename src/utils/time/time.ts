import { i18n } from '../i18n';

export const MINUTE = 60;
export const HOUR = 3600;
export const DAY = 86400;
const YEAR = 365 * DAY;

export const nowInSeconds = () => Math.floor(Date.now() / 1000);
const twoDigits = (value: number) => String(value).padStart(2, '0');

/** How long ago, from epoch seconds. */
export function dealTime(seconds: number) {
  const age = nowInSeconds() - seconds;
  if (age <= HOUR / 2) return i18n('justNow');
  if (age <= HOUR) return 30 + i18n('minBefore');
  if (age <= DAY) return Math.round(age / HOUR) + i18n('hourBefore');
  if (age <= YEAR) return Math.round(age / DAY) + i18n('dayBefore');
  return 1 + i18n('yearBefore');
}
export const dealTime2 = dealTime;
export const dealTime3 = dealTime;

const minutesAndSeconds = (seconds: number) =>
  `${twoDigits(Math.floor(seconds / MINUTE) % 60)}:${twoDigits(seconds % 60)}`;

/** HH:MM:SS. */
export function formatDuration(seconds: number) {
  const whole = Math.floor(seconds);
  return `${twoDigits(Math.floor(whole / HOUR))}:${minutesAndSeconds(whole)}`;
}

/** MM:SS, with hours only when there are any. */
export function formatSeconds(seconds: number | string) {
  const whole = Math.trunc(Number(seconds)) || 0;
  return whole < HOUR ? minutesAndSeconds(whole) : formatDuration(whole);
}

/** MM:SS, with as many minutes as it takes. */
export function formatTime(seconds: number) {
  const whole = Math.trunc(seconds) || 0;
  return `${twoDigits(Math.trunc(whole / MINUTE))}:${twoDigits(whole % 60)}`;
}

/** The time that a share link has left, from epoch seconds. */
export function calcExpireTime(seconds: number) {
  const left = seconds - nowInSeconds();
  if (left <= 0) return '已過期';
  const days = Math.floor(left / DAY);
  return `${days > 365 ? `${Math.floor(days / 365)}年${days % 365}` : days}天后过期`;
}

/** The two-digit parts of a countdown. */
export function diffTimeHelper(milliseconds: number) {
  const seconds = Math.max(0, Math.floor(milliseconds / 1000));
  return {
    days: twoDigits(Math.floor(seconds / DAY)),
    hours: twoDigits(Math.floor(seconds / HOUR) % 24),
    mins: twoDigits(Math.floor(seconds / MINUTE) % 60),
    secs: twoDigits(seconds % 60),
  };
}
