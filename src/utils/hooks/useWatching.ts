import { useEffect } from 'react';
import { setKeyboardPans } from '#/platform/views/keyboardViews';
import { onKeepAlwaysBright } from '../app/screen';

/** Of the next screen and the last one, both may be mounted for a moment. */
let watchers = 0;

function count(change: 1 | -1) {
  watchers += change;
  setKeyboardPans(watchers > 0);
  onKeepAlwaysBright(watchers > 0);
}

/** While a screen with a video has focus, the display stays on and the keyboard does not resize the page. */
export function useWatching(isInFront: boolean) {
  useEffect(() => {
    if (!isInFront) return;
    count(1);
    return () => count(-1);
  }, [isInFront]);
}
