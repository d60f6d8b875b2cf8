import { StyleSheet, View } from 'react-native';
import { type Drag, useDrag } from '#/components';
import { keepsDrags } from '#/platform/views/touch';
import { type TapHandlers, useTaps } from './useTaps';

export interface TapLayerProps extends TapHandlers {
  /** Without it, swipes go to the list around the video. */
  onDrag?: (drag: Drag) => void;
  /** Called without a drag when the system has taken the touch away. */
  onDragEnd?: (drag?: Drag) => void;
}

/** Longer movements of the finger are drags. */
const TAP_DISTANCE = 10;

/** Lies over the video and takes its touches. */
export function TapLayer({ onDrag, onDragEnd, ...taps }: TapLayerProps) {
  const tap = useTaps(taps);
  const touches = useDrag({
    minDistance: TAP_DISTANCE,
    onMove: onDrag,
    onRelease: (drag, hasMoved) => (hasMoved ? onDragEnd?.(drag) : tap(drag)),
    onCancel: () => onDragEnd?.(),
  });
  return (
    <View
      {...touches}
      accessible
      role="button"
      aria-label="視頻畫面"
      onAccessibilityTap={taps.onTap}
      style={[StyleSheet.absoluteFill, onDrag && keepsDrags]}
    />
  );
}
