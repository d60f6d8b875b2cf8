import { useState } from 'react';

/**
 * The index of the current page. It is stored as the page's key, so that the page stays current when others are added
 * or removed before it. If that page is gone, the one at `start` is current.
 */
export function usePosition(keys: readonly string[], start = 0, isLoading = false) {
  const [currentKey, setCurrentKey] = useState<string>();
  const found = keys.findIndex((key) => key === currentKey);
  const index = found >= 0 ? found : Math.max(Math.min(start, keys.length - 1), 0);
  // While a refresh loads, the old rows stay, and the pager then returns to `start`. After a login or purchase the list
  // is empty while it loads, and the pager then returns to the current page.
  const isRefreshing = isLoading && keys.length > 0;
  const key = isRefreshing ? undefined : (keys[index] ?? currentKey);
  if (key !== currentKey) setCurrentKey(key);
  /** Moves to a page; ignored if the index does not exist. */
  const goTo = (next: number) => setCurrentKey(keys[next] ?? currentKey);
  return { index, goTo };
}
