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

/** In seconds, as the main service's times are. */
export const HOUR = 3600;
