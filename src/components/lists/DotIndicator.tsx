import { useEffect, useState } from 'react';
import { Animated, Easing, View } from 'react-native';
import { dotStyles, dots, period } from './dots';

export function DotIndicator() {
  const [clock] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const run = Animated.loop(
      Animated.timing(clock, { toValue: 1, duration: period, easing: Easing.linear, useNativeDriver: true }),
    );
    run.start();
    return () => run.stop();
  }, [clock]);

  return (
    <View role="progressbar" aria-label="加載中" style={dotStyles.row}>
      {dots.map((delay) => {
        const peak = delay / period + 0.25;
        const scale = clock.interpolate({
          inputRange: [0, peak - 0.25, peak, peak + 0.25, 1],
          outputRange: [0.5, 0.5, 1, 0.5, 0.5],
        });
        return <Animated.View key={delay} style={[dotStyles.dot, { transform: [{ scale }] }]} />;
      })}
    </View>
  );
}
