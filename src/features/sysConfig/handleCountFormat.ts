import { trans } from './sysConfig';

interface CountFormat {
  count: number | string;
  /** Suffixes for thousands, ten thousands and hundred millions. */
  format?: [string, string, string];
  /** `false` shows counts below 10,000 in full. */
  thousand?: boolean;
}

/** Shortens a count, for example to "1.5千". Counts from 1e12 on stay as they are. */
export function handleCountFormat({ count, format = ['千', '萬', '億'], thousand = true }: CountFormat) {
  const whole = typeof count === 'string' ? parseInt(count, 10) : count;
  const steps: [from: number, unit: string][] = [
    [1e8, format[2]],
    [1e4, format[1]],
  ];
  if (thousand) steps.push([1e3, format[0]]);
  const step = whole < 1e12 && steps.find(([from]) => whole >= from);
  return step ? Number((whole / step[0]).toFixed(2)) + trans(step[1]) : whole;
}
