import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, Easing, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useLoop } from '#/utils/hooks/useLoop';

interface ProgressBarProps {
  /** Progress from 0 to 100. */
  progress?: number;
  /** `false` jumps to each new value without animation. */
  animated?: boolean;
  progressDuration?: number;
  /** Called when the bar's animation has reached the value. */
  onCompletion?: () => void;
  /** For loading times of unknown length: a light moves along the line. */
  indeterminate?: boolean;
  indeterminateDuration?: number;
  /** Colour of the bar; `trackColor` is that of the line behind it. */
  backgroundColor?: string;
  height?: number;
  trackColor?: string;
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
}

export function ProgressBar({
  progress = 0,
  animated = true,
  progressDuration = 1100,
  onCompletion,
  indeterminate = false,
  indeterminateDuration = 1100,
  backgroundColor = 'rgba(255, 255, 255, 0.35)',
  height = 2,
  trackColor = '#A6A6A6',
  accessibilityLabel,
  style,
}: ProgressBarProps) {
  return (
    <View
      role="progressbar"
      aria-label={accessibilityLabel}
      aria-valuenow={indeterminate ? undefined : progress}
      style={[styles.track, { height, backgroundColor: trackColor }, style]}
    >
      {indeterminate ? (
        <MovingLight duration={indeterminateDuration} color={backgroundColor} />
      ) : (
        <Filling
          progress={progress}
          duration={animated ? progressDuration : 0}
          color={backgroundColor}
          onCompletion={onCompletion}
        />
      )}
    </View>
  );
}

interface FillingProps {
  progress: number;
  duration: number;
  color: string;
  onCompletion?: () => void;
}

function Filling({ progress, duration, color, onCompletion }: FillingProps) {
  const [shown] = useState(() => new Animated.Value(0));
  const move = useEffectEvent(() =>
    Animated.timing(shown, { toValue: progress, duration, useNativeDriver: false }).start(
      ({ finished }) => finished && onCompletion?.(),
    ),
  );
  useEffect(() => {
    move();
    return () => shown.stopAnimation();
  }, [progress, shown]);

  const width = shown.interpolate({ inputRange: [0, 100], outputRange: ['0%', '100%'], extrapolate: 'clamp' });
  return <Animated.View style={[styles.bar, { width, backgroundColor: color }]} />;
}

/** Slow at both ends; `useLoop` is linear by default. */
const EASING = Easing.inOut(Easing.ease);

function MovingLight({ duration, color }: { duration: number; color: string }) {
  const phase = useLoop({ duration, easing: EASING });
  const through = (outputRange: number[]) => phase.interpolate({ inputRange: [0, 0.5, 1], outputRange });
  const transform = [{ translateX: through([-192, -128, 224]) }, { scaleX: through([0.0001, 0.8, 0.0001]) }];
  return <Animated.View style={[styles.bar, { backgroundColor: color, transform }]} />;
}

const styles = StyleSheet.create({
  track: { overflow: 'hidden', borderRadius: 4 },
  bar: { height: '100%', borderRadius: 1 },
});
