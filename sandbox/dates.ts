/** Milliseconds. */
export const DAY = 24 * 60 * 60 * 1000;

const two = (value: number) => String(value).padStart(2, '0');

const parts = (time: number) => {
  const date = new Date(time);
  return [
    date.getFullYear(),
    date.getMonth() + 1,
    date.getDate(),
    date.getHours(),
    date.getMinutes(),
    date.getSeconds(),
  ].map(two);
};

/** YYYY-MM-DD HH:mm:ss */
export function dateTimeText(time: number) {
  const [year, month, day, hour, minute, second] = parts(time);
  return `${year}-${month}-${day} ${hour}:${minute}:${second}`;
}

/** YYYYMMDD */
export const dayOf = (time: number) => parts(time).slice(0, 3).join('');

/** The main service's times are in seconds. */
export const secondsOf = (time: number) => Math.floor(time / 1000);

/** In seconds. */
export const HOUR = 3600;
