import type { View } from 'react-native';

/** The page has moved with the mouse, so the browser takes the end of a drag for a click on it. */
export function holdClicks(view: View | null) {
  const cleanUp = new AbortController();
  const stop = (event: Event) => event.stopPropagation();
  (view as unknown as Element).addEventListener('click', stop, { capture: true, signal: cleanUp.signal });
  return () => cleanUp.abort();
}
