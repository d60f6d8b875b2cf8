import type { View } from 'react-native';

/** After a drag with the mouse the browser also sends a click. */
export function holdClicks(view: View | null) {
  const cleanUp = new AbortController();
  const stop = (event: Event) => event.stopPropagation();
  (view as unknown as Element).addEventListener('click', stop, { capture: true, signal: cleanUp.signal });
  return () => cleanUp.abort();
}
