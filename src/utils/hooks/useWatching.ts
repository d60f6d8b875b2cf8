import { useEffect } from 'react';
import { setKeyboardPans } from '#/platform/views/keyboardViews';
import { onKeepAlwaysBright } from '../app/screen';

/** One screen may come before the other has gone. */
let watchers = 0;

function count(change: 1 | -1) {
  watchers += change;
  setKeyboardPans(watchers > 0);
  onKeepAlwaysBright(watchers > 0);
}

/** While a picture that is watched is in front the display stays on, and the keyboard does not squeeze it. */
export function useWatching(isInFront: boolean) {
  useEffect(() => {
    if (!isInFront) return;
    count(1);
    return () => count(-1);
  }, [isInFront]);
}
