import { useThrottledState } from '../useThrottledState';

/** A list that keeps only its last `limit` entries, and the function that appends one or several. */
export function useLimitArray<Item>(limit = 100, initial: readonly Item[] = []) {
  const [list, update] = useThrottledState(initial.slice(-limit));
  const append = (more: Item | Item[]) => update((kept) => kept.concat(more).slice(-limit));
  return [list, append] as const;
}
