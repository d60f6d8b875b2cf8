import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { hasNativeDriver } from '#/platform/views/nativeDriver';

const PERIOD = 900;
const HEIGHTS = [0.3, 0.65, 1, 0.65];
const STEPS = [0, 1, 2, 3, 4];

/** An animated equalizer, which marks what is playing. */
export function Wave({ bars, size, color }: { bars: number; size: number; color: string }) {
  const [clock] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const timing = { toValue: HEIGHTS.length, duration: PERIOD, easing: Easing.linear };
    const run = Animated.loop(Animated.timing(clock, { ...timing, useNativeDriver: hasNativeDriver }));
    run.start();
    return () => run.stop();
  }, [clock]);

  const bar = { width: size / 6, height: size, borderRadius: size / 12, backgroundColor: color };
  return (
    <View style={[styles.row, { gap: size / 6 }]}>
      {Array.from({ length: bars }, (_, at) => {
        const scaleY = clock.interpolate({
          inputRange: STEPS,
          outputRange: STEPS.map((step) => HEIGHTS[(step + at) % HEIGHTS.length]!),
        });
        return <Animated.View key={at} style={[bar, { transform: [{ scaleY }] }]} />;
      })}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
