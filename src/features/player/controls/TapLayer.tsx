import { StyleSheet } from 'react-native';
import { type Drag, DragArea } from '#/platform/views/DragArea';
import { type TapHandlers, useDoubleOrOnceClick } from './useDoubleOrOnceClick';

export interface TapLayerProps extends TapHandlers {
  /** Called during a drag; without this handler, swipes go to the list around the video. */
  onDrag?: (drag: Drag) => void;
  /** Called after each touch, without a drag when there was none or when the system has cancelled the touch. */
  onDragEnd?: (drag?: Drag) => void;
}

/** A transparent layer that handles all touches on the video. */
export function TapLayer({ onDrag, onDragEnd, ...taps }: TapLayerProps) {
  const tap = useDoubleOrOnceClick(taps);
  return (
    <DragArea
      onTap={tap}
      onMove={onDrag}
      onEnd={onDragEnd}
      accessible
      role="button"
      aria-label="視頻畫面"
      onAccessibilityTap={taps.onTap}
      style={StyleSheet.absoluteFill}
    />
  );
}
