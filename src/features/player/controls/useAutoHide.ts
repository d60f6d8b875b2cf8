import { useEffect, useState } from 'react';
import { animatedDuration, controlDismissTime } from '../constants';

/** Controls that hide by themselves, unless a finger holds them. Showing them again starts their time anew. */
export function useAutoHide(isShownAtFirst: boolean, isHeld = false) {
  const [showing, setShowing] = useState({ isShown: isShownAtFirst });

  useEffect(() => {
    if (!showing.isShown || isHeld) return;
    const timer = setTimeout(() => setShowing({ isShown: false }), animatedDuration + controlDismissTime);
    return () => clearTimeout(timer);
  }, [showing, isHeld]);

  return [showing.isShown, (isShown: boolean) => setShowing({ isShown })] as const;
}
