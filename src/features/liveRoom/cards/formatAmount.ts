/** Formats popularity in units of 10,000: 12345 becomes "1.2w". */
export function formatAmount(value: number | string | undefined) {
  const amount = Number(value);
  return amount >= 10_000 ? `${Math.round(amount / 1000) / 10}w` : value;
}
