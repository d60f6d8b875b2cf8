import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { hasNativeDriver } from '#/platform/views/nativeDriver';

const COUNT = 10;
const ROUND = 1000;

/** An animation of ten bars, shown while recording. */
export function MovingBars({ size }: { size: number }) {
  const [clock] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const settings = { toValue: 1, duration: ROUND, easing: Easing.linear, useNativeDriver: hasNativeDriver };
    const run = Animated.loop(Animated.timing(clock, settings));
    run.start();
    return () => run.stop();
  }, [clock]);
  return (
    <View style={styles.bars}>
      {Array.from({ length: COUNT }, (_, at) => {
        const peak = (at + 0.5) / COUNT;
        const scaleY = clock.interpolate({
          inputRange: [0, peak, 1],
          outputRange: [0.3 + peak / 3, 1.4, 0.3 + peak / 3],
        });
        return <Animated.View key={at} style={[styles.bar, { height: size, transform: [{ scaleY }] }]} />;
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  bars: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  bar: { width: 4, borderRadius: 2, backgroundColor: '#fff' },
});
