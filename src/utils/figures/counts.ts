/** Formats a sales figure in units of 10,000: 萬 at both ends of the range, 万 in between. 0 if it is not a number. */
export function scaleSalesUnit(count: number | string) {
  const sales = Number(count);
  if (Number.isNaN(sales)) return 0;
  if (sales <= 1000) return '0.1萬+';
  return sales >= 1e8 ? '9999萬+' : `${Math.round(sales / 100) / 100}万+`;
}

const sizeUnits = [
  ['T', 1024 ** 4],
  ['G', 1024 ** 3],
  ['M', 1024 ** 2],
  ['K', 1024],
] as const;

/** Formats a file size with a one-letter unit. */
export function getFileSize(bytes: number | undefined, decimals = 1) {
  if (bytes === undefined || bytes < 0) return undefined;
  const [letter, size] = sizeUnits.find(([, least]) => bytes >= least) ?? ['B', 1];
  return (bytes / size).toFixed(decimals) + letter;
}

export const bytesToMB = (bytes: number) => Number((bytes / 1024 ** 2).toFixed(2));

/** Formats a speed given in kilobytes per second. */
export const convertSpeed = (speed: number) =>
  speed > 1000 ? `${(speed / 1000).toFixed(2)} MB/s` : `${speed.toFixed(2)} kb/s`;

const commonDivisor = (a: number, b: number): number => (b ? commonDivisor(b, a % b) : a);

/** Writes a decimal as a ratio: 0.5 becomes "1:2". */
export function decimalToFraction(value: number) {
  const hundredths = Math.round(value * 100);
  const divisor = commonDivisor(hundredths, 100);
  return `${hundredths / divisor}:${100 / divisor}`;
}
