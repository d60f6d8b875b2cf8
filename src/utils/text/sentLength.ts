const lengths = new WeakMap<readonly unknown[], number>();

/** A list of an answer without its missing rows. `sentLength` still knows its original length. */
export function withoutGaps<Row>(sent: readonly (Row | undefined)[]) {
  const rows = sent.filter((row) => row !== undefined);
  if (rows.length < sent.length) lengths.set(rows, sent.length);
  return rows;
}

/** How many rows the service has sent in this list, the empty ones included. */
export const sentLength = (rows: readonly unknown[]) => lengths.get(rows) ?? rows.length;
