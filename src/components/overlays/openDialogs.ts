let count = 0;
const listeners = new Set<(isOpen: boolean) => void>();

/**
 * Calls the listener immediately with whether a dialog is open, and again whenever one opens, but not when one closes.
 * Returns the function that unsubscribes.
 */
export function watchDialogs(listener: (isOpen: boolean) => void) {
  listeners.add(listener);
  listener(count > 0);
  return () => void listeners.delete(listener);
}

/** Counts a dialog as open until the returned function is called. */
export function countDialog() {
  count += 1;
  listeners.forEach((listener) => listener(true));
  return () => void (count -= 1);
}
