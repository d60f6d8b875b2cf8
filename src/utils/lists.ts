/** Orders records by a numeric member, ascending. */
export const compare =
  <Key extends string>(key: Key) =>
  (a: Record<Key, number>, b: Record<Key, number>) =>
    a[key] - b[key];

/** Drops rows in which a named member is missing, 0 or empty, as they can be neither shown nor opened. */
export const rowsWith = <Row, Name extends keyof Row>(rows: readonly Row[] | undefined, ...names: Name[]) =>
  (rows ?? []).filter((row): row is Row & Required<Pick<Row, Name>> => names.every((name) => row[name]));

/** Splits a list into chunks; the last one may be shorter. */
export const toArraySection = <Item>(list: readonly Item[], size = 10): Item[][] =>
  Array.from({ length: Math.ceil(list.length / size) }, (_, index) => list.slice(index * size, (index + 1) * size));

/** Four random hex digits. */
export const generateShortId = () =>
  Math.floor(Math.random() * 0x10000)
    .toString(16)
    .padStart(4, '0');
