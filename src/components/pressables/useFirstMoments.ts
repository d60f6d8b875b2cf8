import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useState } from 'react';
import { onUncovering } from '../overlays/uncovering';

/** So soon nobody has seen what a button says: the tap was meant for what stood here before. */
const FIRST_MOMENTS = 400;
/** The second tap of a double tap begins within this time after the first one. */
const DOUBLE_TAP = 800;

let lastTouch = -Infinity;
export function noteTouch() {
  lastTouch = performance.now();
}

/** True for a moment whenever the caller comes to the front: by itself, with its screen, or from under a dialog. */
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
    const endings = [onUncovering(begin), navigation?.addListener('focus', begin)];
    return () => {
      clearTimeout(timer);
      endings.forEach((end) => end?.());
    };
  }, [isWanted, navigation]);

  return isWanted && isNew;
}
