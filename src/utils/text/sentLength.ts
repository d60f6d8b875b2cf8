const lengths = new WeakMap<readonly unknown[], number>();

/** Drops a list's missing rows, but remembers how many were sent: a page shorter than requested counts as the last. */
export function withoutGaps<Row>(sent: readonly (Row | undefined)[]) {
  const rows = sent.filter((row) => row !== undefined);
  if (rows.length < sent.length) lengths.set(rows, sent.length);
  return rows;
}

/** The number of rows that the service has sent, including those dropped by `withoutGaps`. */
export const sentLength = (rows: readonly unknown[]) => lengths.get(rows) ?? rows.length;
