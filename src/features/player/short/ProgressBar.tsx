import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, Easing, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useLoop } from '#/utils/hooks/useLoop';

interface DeterminateProps {
  /** Progress from 0 to 100. */
  progress?: number;
  /** `false` jumps to each new value without animation. */
  animated?: boolean;
  progressDuration?: number;
  /** Called when the bar's animation has reached the value. */
  onCompletion?: () => void;
  backgroundColor?: string;
}

interface IndeterminateProps {
  indeterminateDuration?: number;
  backgroundColor?: string;
}

interface ProgressBarProps extends DeterminateProps, IndeterminateProps {
  /** For loading times of unknown length: a light moves along the line. */
  indeterminate?: boolean;
  height?: number;
  trackColor?: string;
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
}

export function ProgressBar({
  indeterminate = false,
  indeterminateDuration,
  height = 2,
  trackColor = '#A6A6A6',
  accessibilityLabel,
  style,
  ...determinate
}: ProgressBarProps) {
  const { progress = 0, backgroundColor } = determinate;
  return (
    <View
      role="progressbar"
      aria-label={accessibilityLabel}
      aria-valuenow={indeterminate ? undefined : progress}
      style={[styles.track, { height, backgroundColor: trackColor }, style]}
    >
      {indeterminate ? (
        <Indeterminate indeterminateDuration={indeterminateDuration} backgroundColor={backgroundColor} />
      ) : (
        <Determinate {...determinate} />
      )}
    </View>
  );
}

const BAR_COLOR = 'rgba(255, 255, 255, 0.35)';

function Determinate({
  progress = 0,
  animated = true,
  progressDuration = 1100,
  onCompletion,
  backgroundColor = BAR_COLOR,
}: DeterminateProps) {
  const [shown] = useState(() => new Animated.Value(0));
  const move = useEffectEvent(() =>
    Animated.timing(shown, {
      toValue: progress,
      duration: animated ? progressDuration : 0,
      useNativeDriver: false,
    }).start(({ finished }) => finished && onCompletion?.()),
  );
  useEffect(() => {
    move();
    return () => shown.stopAnimation();
  }, [progress, shown]);

  const width = shown.interpolate({ inputRange: [0, 100], outputRange: ['0%', '100%'], extrapolate: 'clamp' });
  return <Animated.View style={[styles.bar, { width, backgroundColor }]} />;
}

/** Slow at both ends; `useLoop` is linear by default. */
const EASING = Easing.inOut(Easing.ease);

function Indeterminate({ indeterminateDuration = 1100, backgroundColor = BAR_COLOR }: IndeterminateProps) {
  const phase = useLoop({ duration: indeterminateDuration, easing: EASING });
  const through = (outputRange: number[]) => phase.interpolate({ inputRange: [0, 0.5, 1], outputRange });
  const transform = [{ translateX: through([-192, -128, 224]) }, { scaleX: through([0.0001, 0.8, 0.0001]) }];
  return <Animated.View style={[styles.bar, { backgroundColor, transform }]} />;
}

const styles = StyleSheet.create({
  track: { overflow: 'hidden', borderRadius: 4 },
  bar: { height: '100%', borderRadius: 1 },
});
