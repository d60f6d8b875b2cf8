/** Popularity in ten thousands: 12345 as "1.2w". */
export function formatAmount(value: number | string | undefined) {
  const amount = Number(value);
  return amount >= 10_000 ? `${Math.round(amount / 1000) / 10}w` : value;
}
