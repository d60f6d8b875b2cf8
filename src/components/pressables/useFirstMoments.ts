import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useState } from 'react';
import { onDialogClosing } from '../overlays/dialogClosing';

/** In ms. Nobody reads a button sooner, so an earlier tap was meant for what was there before. */
const FIRST_MOMENTS = 400;
/** The second tap of a double tap follows within this time, in ms. */
const DOUBLE_TAP = 800;

let lastTouch = -Infinity;
export function noteTouch() {
  lastTouch = performance.now();
}

/** True for a moment after the caller has appeared, its screen has got focus, or a dialog above it has closed. */
export function useFirstMoments(isWanted: boolean) {
  const navigation = useContext(NavigationContext);
  const [isNew, setNew] = useState(isWanted);

  useEffect(() => {
    if (!isWanted) return;
    let timer: ReturnType<typeof setTimeout>;
    function begin() {
      clearTimeout(timer);
      setNew(true);
      timer = setTimeout(() => setNew(false), Math.max(FIRST_MOMENTS, lastTouch + DOUBLE_TAP - performance.now()));
    }
    begin();
    const subscriptions = [onDialogClosing(begin), navigation?.addListener('focus', begin)];
    return () => {
      clearTimeout(timer);
      subscriptions.forEach((unsubscribe) => unsubscribe?.());
    };
  }, [isWanted, navigation]);

  return isWanted && isNew;
}
