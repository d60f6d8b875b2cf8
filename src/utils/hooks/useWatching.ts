import { useEffect } from 'react';
import { reportError } from '#/platform/reportError';
import { onKeepAlwaysBright } from '../app/screen';

/** Number of screens with a video in front; during a transition there may be two. */
let watchers = 0;

function count(change: 1 | -1) {
  watchers += change;
  // This fails on Android while the app has no window.
  onKeepAlwaysBright(watchers > 0).catch(reportError);
}

/** Keeps the display awake while a screen with a video has focus. */
export function useWatching(isInFront: boolean) {
  useEffect(() => {
    if (!isInFront) return;
    count(1);
    return () => count(-1);
  }, [isInFront]);
}
