import { readTime, type RecordTime } from './time';

/** The units of time, each with its count in the next larger one. */
const TIME_UNITS = [
  ['秒', 60],
  ['分鐘', 60],
  ['小時', 24],
  ['天', 7],
  ['周', 365 / 12 / 7],
  ['個月', 12],
] as const;

/** Formats the distance of a time from now in the largest unit that fits. */
export function timeFromNow(time: RecordTime | undefined) {
  const age = Date.now() / 1000 - readTime(time) / 1000;
  if (Number.isNaN(age)) return '';
  const isPast = age >= 0;
  const told = (amount: number, unit: string) => `${Math.floor(amount)} ${unit}${isPast ? '前' : '後'}`;
  let amount = Math.abs(age);
  if (amount < 10) return isPast ? '剛剛' : '片刻後';
  for (const [unit, next] of TIME_UNITS) {
    if (amount < next) return told(amount, unit);
    amount /= next;
  }
  return told(amount, '年');
}
