import { Animated, StyleSheet, View } from 'react-native';
import { useLoop } from '#/utils/hooks/useLoop';

const PERIOD = 900;
/** Heights of a bar at the animation's keyframes; each bar is one step ahead of the one before. */
const HEIGHTS = [0.3, 0.65, 1, 0.65];
const STEPS = [0, 0.25, 0.5, 0.75, 1];

/** An animated equalizer, which marks what is playing. */
export function Wave({ bars, size, color }: { bars: number; size: number; color: string }) {
  const clock = useLoop({ duration: PERIOD });
  const bar = { width: size / 6, height: size, borderRadius: size / 12, backgroundColor: color };
  return (
    <View style={[styles.row, { gap: size / 6 }]}>
      {Array.from({ length: bars }, (_, index) => {
        const scaleY = clock.interpolate({
          inputRange: STEPS,
          outputRange: STEPS.map((_, step) => HEIGHTS[(step + index) % HEIGHTS.length]!),
        });
        return <Animated.View key={index} style={[bar, { transform: [{ scaleY }] }]} />;
      })}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
