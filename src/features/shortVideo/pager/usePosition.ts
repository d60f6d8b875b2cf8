import { useState } from 'react';

/**
 * Which page is in front. It is known by its key, so it stays in front when pages come or go before it; while there
 * is none with that key, the one at `start` is.
 */
export function usePosition(keys: readonly string[], start = 0) {
  const [currentKey, setCurrentKey] = useState<string>();
  const found = currentKey === undefined ? -1 : keys.indexOf(currentKey);
  const index = found >= 0 ? found : Math.max(Math.min(start, keys.length - 1), 0);
  if (keys[index] !== currentKey) setCurrentKey(keys[index]);
  /** Does nothing beyond the ends. */
  const goTo = (next: number) => setCurrentKey(keys[next] ?? currentKey);
  return [index, goTo] as const;
}
