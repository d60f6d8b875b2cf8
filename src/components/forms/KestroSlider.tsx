import { useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { DragArea, type Point } from '#/platform/views/DragArea';
import { primaryColor } from '#/theme';

interface KestroSliderProps {
  /** The value to show; ignored while a finger drags the slider. */
  value?: number;
  maximumValue: number;
  /** The slider's value is rounded to a multiple of `step`, which is at least 0.01. */
  step?: number;
  accessibilityLabel?: string;
  trackHeight?: number;
  thumbSize?: number;
  thumbTintColor?: string;
  maximumTrackTintColor?: string;
  /** The slider reacts to horizontal drags only, for places where people also scroll vertically. */
  isSideways?: boolean;
  /** The slider is visible only while a finger is on it. */
  hidesAtRest?: boolean;
  /** Style of the touchable box; the track runs through its middle. */
  style?: StyleProp<ViewStyle>;
  onTouchSliderStart?: (value: number) => void;
  onTouchSliderMove?: (value: number) => void;
  /** Called after each `onTouchSliderStart`, even if the system cancels the touch, and for a screen reader's steps. */
  onTouchSliderEnd?: (value: number) => void;
}

/** The share of the slider's range by which one step of a screen reader changes the value. */
const SCREEN_READER_STEP = 0.1;

/** A seek slider: its value is wherever the finger is, on the thumb or beside it. */
export function KestroSlider({
  value = 0,
  maximumValue,
  step = 0.01,
  accessibilityLabel = '播放進度',
  trackHeight = 2,
  thumbSize = 12,
  thumbTintColor = 'transparent',
  maximumTrackTintColor = 'rgba(255, 255, 255, 0.5)',
  isSideways,
  hidesAtRest = false,
  style,
  onTouchSliderStart,
  onTouchSliderMove,
  onTouchSliderEnd,
}: KestroSliderProps) {
  const [width, setWidth] = useState(0);
  const [held, setHeld] = useState<number>();
  /** The latest value of `held`. `release` may run before the next render, and would read an old one from the state. */
  const lastHeld = useRef<number>(undefined);
  const shown = held ?? value;
  const share = maximumValue > 0 ? Math.min(shown / maximumValue, 1) : 0;

  // Without `toFixed`, 35 steps of 0.01 would be 0.35000000000000003.
  const toStep = (exact: number) => Number((Math.round(exact / step) * step).toFixed(2));
  const valueAt = (newShare: number) => toStep(Math.min(Math.max(newShare, 0), 1) * maximumValue);
  function hold({ x }: Point, report?: (value: number) => void) {
    lastHeld.current = valueAt(width > 0 ? x / width : 0);
    setHeld(lastHeld.current);
    report?.(lastHeld.current);
  }
  function release() {
    const at = lastHeld.current;
    // With `isSideways`, touches that never became a drag end, too.
    if (at === undefined) return;
    lastHeld.current = undefined;
    setHeld(undefined);
    onTouchSliderEnd?.(at);
  }

  const thumb = { width: thumbSize, height: thumbSize, borderRadius: thumbSize / 2, backgroundColor: thumbTintColor };
  return (
    <DragArea
      isSideways={isSideways}
      onDown={(point) => hold(point, onTouchSliderStart)}
      onMove={(point) => hold(point, onTouchSliderMove)}
      onEnd={release}
      accessible
      accessibilityRole="adjustable"
      aria-label={accessibilityLabel}
      aria-valuemin={0}
      aria-valuemax={Math.floor(maximumValue)}
      aria-valuenow={Math.floor(shown)}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) => {
        const change = nativeEvent.actionName === 'increment' ? SCREEN_READER_STEP : -SCREEN_READER_STEP;
        onTouchSliderEnd?.(valueAt(share + change));
      }}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={[styles.box, style]}
    >
      {(held !== undefined || !hidesAtRest) && (
        <>
          <View style={[styles.track, { height: trackHeight, backgroundColor: maximumTrackTintColor }]}>
            <View style={[styles.filled, { width: `${share * 100}%` }]} />
          </View>
          <View style={[styles.thumb, thumb, { left: share * (width - thumbSize) }]} />
        </>
      )}
    </DragArea>
  );
}

const styles = StyleSheet.create({
  box: { height: 30, justifyContent: 'center' },
  track: { borderRadius: 4, overflow: 'hidden', pointerEvents: 'none' },
  filled: { height: '100%', backgroundColor: primaryColor },
  thumb: { position: 'absolute', pointerEvents: 'none' },
});
