import type { View } from 'react-native';

/** Browsers also send a click after a drag with the mouse. */
export function holdClicks(view: View | null) {
  const cleanUp = new AbortController();
  const stop = (event: Event) => event.stopPropagation();
  (view as unknown as Element).addEventListener('click', stop, { capture: true, signal: cleanUp.signal });
  return () => cleanUp.abort();
}
