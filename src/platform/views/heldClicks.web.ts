import type { View } from 'react-native';
import { watchSwipes } from './watchSwipes.web';

/** Browsers also send a click after a drag with the mouse. */
export function holdClicks(view: View | null) {
  const cleanUp = new AbortController();
  const stop = (event: Event) => event.stopPropagation();
  (view as unknown as Element).addEventListener('click', stop, { capture: true, signal: cleanUp.signal });
  return () => cleanUp.abort();
}

const doNothing = () => {};

/** It is enough to watch the drags: `watchSwipes` keeps the browser from taking them for scrolling. */
export const hearTapsAfterDrags = (view: View | null) =>
  watchSwipes(view as unknown as HTMLElement, true, { onDrag: doNothing, onRelease: doNothing, onStep: doNothing });
