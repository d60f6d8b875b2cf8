import { useEffect, useState } from 'react';
import { hasScreenReader } from '#/platform/device/lessMotion';
import { animatedDuration, controlDismissTime } from '../constants';

/**
 * Hides the controls after a few seconds, unless `isHeld` is set or a screen reader is running, whose users would lose
 * the button that they are on. Showing the controls again restarts the time, as it is a new state object.
 */
export function useAutoHide(isShownAtFirst: boolean, isHeld = false) {
  const [showing, setShowing] = useState({ isShown: isShownAtFirst });

  useEffect(() => {
    if (!showing.isShown || isHeld || hasScreenReader()) return;
    const timer = setTimeout(() => setShowing({ isShown: false }), animatedDuration + controlDismissTime);
    return () => clearTimeout(timer);
  }, [showing, isHeld]);

  return [showing.isShown, (isShown: boolean) => setShowing({ isShown })] as const;
}
