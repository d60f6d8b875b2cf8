import { useEffect, useState } from 'react';
import { animatedDuration, controlDismissTime } from '../constants';

/** Hides the controls after a few seconds, unless `isHeld` is set. Showing them again restarts the time. */
export function useAutoHide(isShownAtFirst: boolean, isHeld = false) {
  const [showing, setShowing] = useState({ isShown: isShownAtFirst });

  useEffect(() => {
    if (!showing.isShown || isHeld) return;
    const timer = setTimeout(() => setShowing({ isShown: false }), animatedDuration + controlDismissTime);
    return () => clearTimeout(timer);
  }, [showing, isHeld]);

  return [showing.isShown, (isShown: boolean) => setShowing({ isShown })] as const;
}
