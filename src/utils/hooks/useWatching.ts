import { useEffect } from 'react';
import { onKeepAlwaysBright } from '../app/screen';

/** Of the next screen and the last one, both may be mounted for a moment. */
let watchers = 0;

function count(change: 1 | -1) {
  watchers += change;
  onKeepAlwaysBright(watchers > 0);
}

/** Keeps the display on while a screen with a video has focus. */
export function useWatching(isInFront: boolean) {
  useEffect(() => {
    if (!isInFront) return;
    count(1);
    return () => count(-1);
  }, [isInFront]);
}
