/** Each unit with how many of it make one of the next. */
const UNITS = [
  ['秒', 60],
  ['分鐘', 60],
  ['小時', 24],
  ['天', 7],
  ['周', 365 / 12 / 7],
  ['個月', 12],
  ['年', Infinity],
] as const;

/** How long ago something was, in the largest unit that fits, or how far ahead it is. */
export function relativeTime(time: number, now = Date.now()) {
  const seconds = (now - time) / 1000;
  const isPast = seconds >= 0;
  let amount = Math.abs(seconds);
  if (amount < 10) return isPast ? '剛剛' : '片刻後';
  for (const [name, size] of UNITS) {
    if (amount < size) return `${Math.floor(amount)} ${name}${isPast ? '前' : '後'}`;
    amount /= size;
  }
}
