/** Orders records by a numeric member, ascending. */
export const compare =
  <Key extends string>(key: Key) =>
  (a: Record<Key, number>, b: Record<Key, number>) =>
    a[key] - b[key];

/** The rows in which all the named members are set; others can be neither shown nor opened. */
export const rowsWith = <Row, Name extends keyof Row>(rows: readonly Row[] | undefined, ...names: Name[]) =>
  (rows ?? []).filter((row): row is Row & Required<Pick<Row, Name>> => names.every((name) => row[name]));

interface Sliceable<Piece> {
  length: number;
  slice(start: number, end: number): Piece;
}

/** Splits a list into chunks; the last one may be shorter. */
export const toArraySection = <Piece>(whole: Sliceable<Piece>, size = 10): Piece[] =>
  Array.from({ length: Math.ceil(whole.length / size) }, (_, index) => whole.slice(index * size, (index + 1) * size));

/** Four random hex digits, used as keys of list entries. */
export const generateShortId = () =>
  Math.floor(Math.random() * 0x10000)
    .toString(16)
    .padStart(4, '0');
