// The phones' JavaScript engine supports ES2022, which is the compiler's `lib`, and these functions of later editions.
// It lacks `toSorted`.
interface LaterArrayMethods<T> {
  findLast<Found extends T>(test: (item: T, index: number) => item is Found): Found | undefined;
  findLast(test: (item: T, index: number) => unknown): T | undefined;
  findLastIndex(test: (item: T, index: number) => unknown): number;
  toReversed(): T[];
  toSpliced(start: number, count?: number, ...items: T[]): T[];
  with(index: number, item: T): T[];
}

/* eslint-disable @typescript-eslint/no-empty-object-type */
interface Array<T> extends LaterArrayMethods<T> {}
interface ReadonlyArray<T> extends LaterArrayMethods<T> {}
