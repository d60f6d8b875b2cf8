import { useEffect, useEffectEvent, useState } from 'react';
import type { Point } from '#/platform/views/touch';

const DOUBLE_TAP_TIME = 300;

/** How far a finger may slip in a tap; beyond it a drag begins. */
export const TAP_DISTANCE = 10;

export interface TapHandlers {
  onTap: () => void;
  onDoubleTap: (point: Point) => void;
}

/** Tells one tap from two. A single one acts once no second can follow, on what is true by then. */
export function useTaps({ onTap, onDoubleTap }: TapHandlers) {
  const [isWaiting, setWaiting] = useState(false);
  const settle = useEffectEvent(() => {
    setWaiting(false);
    onTap();
  });

  useEffect(() => {
    if (!isWaiting) return;
    const timer = setTimeout(() => settle(), DOUBLE_TAP_TIME);
    return () => clearTimeout(timer);
  }, [isWaiting]);

  return (point: Point) => {
    setWaiting(!isWaiting);
    if (isWaiting) onDoubleTap(point);
  };
}
