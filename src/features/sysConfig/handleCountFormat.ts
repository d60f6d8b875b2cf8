import { trans } from './sysConfig';

interface CountFormat {
  count: number | string;
  /** Suffixes for thousands, ten thousands and hundred millions. */
  format?: [string, string, string];
  /** `false` shows counts below 10,000 in full. */
  thousand?: boolean;
}

/** Shortens a count, for example to "1.5千". */
export function handleCountFormat({ count, format = ['千', '萬', '億'], thousand = true }: CountFormat) {
  const number = typeof count === 'string' ? parseInt(count, 10) : count;
  const inUnits = (size: number, unit: string) => Number((number / size).toFixed(2)) + trans(unit);
  if (number >= 1e12) return number;
  if (number >= 1e8) return inUnits(1e8, format[2]);
  if (number >= 1e4) return inUnits(1e4, format[1]);
  return thousand && number >= 1e3 ? inUnits(1e3, format[0]) : number;
}
