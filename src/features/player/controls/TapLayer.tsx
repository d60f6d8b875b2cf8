import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { DragArea, type DragAreaProps, type Point } from '#/platform/views/DragArea';
import { useDelayed } from '#/utils/hooks/hooks';

const DOUBLE_TAP_TIME = 300;
const ACTIONS = [{ name: 'activate' }];

export interface TapHandlers {
  onTap: () => void;
  onDoubleTap: (point: Point) => void;
}

/** Distinguishes single from double taps; a single tap is reported after the time for a second one has passed. */
function useSingleOrDoubleTap({ onTap, onDoubleTap }: TapHandlers) {
  const [isWaiting, setWaiting] = useState(false);
  useDelayed(isWaiting, DOUBLE_TAP_TIME, () => {
    setWaiting(false);
    onTap();
  });

  return (point: Point) => {
    setWaiting(!isWaiting);
    if (isWaiting) onDoubleTap(point);
  };
}

/** A transparent layer that handles all touches on the video. */
export function TapLayer({ onMove, onEnd, ...taps }: TapHandlers & Pick<DragAreaProps, 'onMove' | 'onEnd'>) {
  const tap = useSingleOrDoubleTap(taps);
  return (
    <DragArea
      onTap={tap}
      onMove={onMove}
      onEnd={onEnd}
      accessible
      role="button"
      aria-label="視頻畫面"
      // Screen readers report a tap as this event on iPhones, and as an accessibility action on Android.
      onAccessibilityTap={taps.onTap}
      accessibilityActions={ACTIONS}
      onAccessibilityAction={taps.onTap}
      style={StyleSheet.absoluteFill}
    />
  );
}
