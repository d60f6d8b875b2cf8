/** Orders records by a numeric member, ascending. */
export const compare =
  <Key extends string>(key: Key) =>
  (a: Record<Key, number>, b: Record<Key, number>) =>
    a[key] - b[key];

/** The rows that have all of these records; the others could be neither shown nor opened. */
export const rowsWith = <Row, Name extends keyof Row>(rows: readonly Row[] | undefined, ...names: Name[]) =>
  (rows ?? []).filter((row): row is Row & Required<Pick<Row, Name>> => names.every((name) => row[name]));

interface Sliceable<Piece> {
  length: number;
  slice(start: number, end: number): Piece;
}

/** Chunks of a list; the last one may be shorter. */
export const toArraySection = <Piece>(whole: Sliceable<Piece>, size = 10): Piece[] =>
  Array.from({ length: Math.ceil(whole.length / size) }, (_, index) => whole.slice(index * size, (index + 1) * size));

/** Pieces of a text; the last one may be shorter. */
export const groupArray: (text: string, size: number) => string[] = toArraySection;

/** Request arguments without the flag that only the list itself reads. */
export function handleFilterArgs<Args extends object>(args: Args & { isLoad?: unknown }): Omit<Args, 'isLoad'> {
  const { isLoad: _, ...rest } = args;
  return rest;
}

/** Four random hex digits, to key the entries of a list. */
export const generateShortId = () =>
  Math.floor((1 + Math.random()) * 0x10000)
    .toString(16)
    .slice(1);
