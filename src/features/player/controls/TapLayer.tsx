import { StyleSheet } from 'react-native';
import { type Drag, DragArea } from '#/platform/views/DragArea';
import { type TapHandlers, useDoubleOrOnceClick } from './useDoubleOrOnceClick';

export interface TapLayerProps extends TapHandlers {
  /** Without it, swipes go to the list around the video. */
  onDrag?: (drag: Drag) => void;
  /** Called without a drag if there was none, or if the system has taken the touch away. */
  onDragEnd?: (drag?: Drag) => void;
}

/** Lies over the video and takes its touches. */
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
