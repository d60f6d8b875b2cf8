import { Animated, StyleSheet, View } from 'react-native';
import { useLoop } from '#/utils/hooks/useLoop';

const PERIOD = 900;
/** The heights of a bar, a quarter of the period apart. */
const HEIGHTS = [0.3, 0.65, 1, 0.65];
const TIMES = [0, 0.25, 0.5, 0.75, 1];

/** An animated equalizer, in which each bar is a quarter of the period ahead of the one before. */
export function Wave({ bars, size, color }: { bars: number; size: number; color: string }) {
  const clock = useLoop({ duration: PERIOD });
  const width = size / 6;
  const bar = { width, height: size, borderRadius: width / 2, backgroundColor: color };
  return (
    <View style={[styles.row, { gap: width }]}>
      {Array.from({ length: bars }, (_, index) => {
        const scaleY = clock.interpolate({
          inputRange: TIMES,
          outputRange: TIMES.map((_, quarter) => HEIGHTS[(quarter + index) % HEIGHTS.length]!),
        });
        return <Animated.View key={index} style={[bar, { transform: [{ scaleY }] }]} />;
      })}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
