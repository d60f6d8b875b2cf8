import { useEffect, useEffectEvent, useState } from 'react';
import type { Point } from '#/platform/views/DragArea';

const DOUBLE_TAP_TIME = 300;

export interface TapHandlers {
  onTap: () => void;
  onDoubleTap: (point: Point) => void;
}

/** Distinguishes single from double taps; a single tap is reported after the time for a second one has passed. */
export function useDoubleOrOnceClick({ onTap, onDoubleTap }: TapHandlers) {
  const [isWaiting, setWaiting] = useState(false);
  const reportSingle = useEffectEvent(() => {
    setWaiting(false);
    onTap();
  });

  useEffect(() => {
    if (!isWaiting) return;
    const timer = setTimeout(() => reportSingle(), DOUBLE_TAP_TIME);
    return () => clearTimeout(timer);
  }, [isWaiting]);

  return (point: Point) => {
    setWaiting(!isWaiting);
    if (isWaiting) onDoubleTap(point);
  };
}
