import type { View } from 'react-native';
import { watchSwipes } from './watchSwipes.web';

/** A tap on an open row closes it. Browsers would also press what is at that place. */
export function blockClicks(view: View | null) {
  const cleanUp = new AbortController();
  const stop = (event: Event) => event.stopPropagation();
  (view as unknown as Element).addEventListener('click', stop, { capture: true, signal: cleanUp.signal });
  return () => cleanUp.abort();
}

const doNothing = () => {};

/** Chrome ignores taps after a drag that it takes for scrolling. `watchSwipes` prevents that, and holds pagers. */
export const hearTapsAfterDrags = (view: View | null) =>
  watchSwipes(view as unknown as HTMLElement, true, { onDrag: doNothing, onRelease: doNothing });
