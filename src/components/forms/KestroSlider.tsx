import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { keepsDrags, keepsSidewaysDrags, type Point } from '#/platform/views/touch';
import { primaryColor } from '#/theme';
import { useDrag } from '../pressables/useDrag';

interface KestroSliderProps {
  /** Shown while no finger is on it. */
  value?: number;
  maximumValue: number;
  /** The value is a multiple of it. */
  step?: number;
  accessibilityLabel?: string;
  trackHeight?: number;
  thumbSize?: number;
  thumbTintColor?: string;
  maximumTrackTintColor?: string;
  /** Moves with sideways drags alone: for one that lies where people also swipe up and down. */
  isSideways?: boolean;
  /** The box that takes the touches; the track runs through its middle. */
  style?: StyleProp<ViewStyle>;
  onTouchSliderStart?: (value: number) => void;
  onTouchSliderMove?: (value: number) => void;
  /** Follows every start, also when the touch was taken away. */
  onTouchSliderEnd?: (value: number) => void;
}

/** How far a screen reader's step moves it, as a share of the whole. */
const STEP = 0.1;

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
  isSideways = false,
  style,
  onTouchSliderStart,
  onTouchSliderMove,
  onTouchSliderEnd,
}: KestroSliderProps) {
  const [width, setWidth] = useState(0);
  const [held, setHeld] = useState<number>();
  const shown = held ?? value;
  const share = maximumValue > 0 ? Math.min(shown / maximumValue, 1) : 0;

  const toStep = (exact: number) => Number((Math.round(exact / step) * step).toFixed(2));
  const valueOf = (part: number) => toStep(Math.min(Math.max(part, 0), 1) * maximumValue);
  const valueAt = ({ x }: Point) => valueOf(width && x / width);
  function hold(point: Point, report?: (value: number) => void) {
    setHeld(valueAt(point));
    report?.(valueAt(point));
  }
  function release(at: number) {
    setHeld(undefined);
    onTouchSliderEnd?.(at);
  }
  const drag = useDrag({
    isSideways,
    onDown: (point) => hold(point, onTouchSliderStart),
    onMove: (point) => hold(point, onTouchSliderMove),
    onRelease: (point) => release(valueAt(point)),
    onCancel: () => release(shown),
  });

  const thumb = { width: thumbSize, height: thumbSize, borderRadius: thumbSize / 2, backgroundColor: thumbTintColor };
  return (
    <View
      {...drag}
      accessible
      role="slider"
      aria-label={accessibilityLabel}
      aria-valuemin={0}
      aria-valuemax={Math.floor(maximumValue)}
      aria-valuenow={Math.floor(shown)}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) =>
        release(valueOf(share + (nativeEvent.actionName === 'increment' ? STEP : -STEP)))
      }
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={[styles.box, isSideways ? keepsSidewaysDrags : keepsDrags, style]}
    >
      <View style={[styles.track, { height: trackHeight, backgroundColor: maximumTrackTintColor }]}>
        <View style={[styles.played, { width: `${share * 100}%` }]} />
      </View>
      <View style={[styles.thumb, thumb, { left: share * (width - thumbSize) }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { height: 30, justifyContent: 'center' },
  track: { borderRadius: 4, overflow: 'hidden', pointerEvents: 'none' },
  played: { height: '100%', backgroundColor: primaryColor },
  thumb: { position: 'absolute', pointerEvents: 'none' },
});
