/** Formats counts from ten thousand on with one decimal: 10000 becomes "1.0萬". */
export function formatFansCount(count: unknown) {
  if (typeof count !== 'number' || Number.isNaN(count)) return 0;
  return count < 10_000 ? count : `${(count / 10_000).toFixed(1)}萬`;
}
