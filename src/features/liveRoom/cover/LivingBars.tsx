import { useEffect, useState } from 'react';
import { Animated, Easing, View } from 'react-native';
import { hasNativeDriver } from '#/platform/views/nativeDriver';
import { scaleStyle } from '#/theme';

/** Heights of each bar at the animation's keyframes. */
const HEIGHTS = [
  [0.4, 1, 0.6, 0.4],
  [1, 0.5, 0.3, 1],
  [0.6, 0.3, 1, 0.6],
];

/** Three animated bars, the symbol of a running live. */
export function LivingBars({ isMoving }: { isMoving: boolean }) {
  const [round] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (!isMoving) return;
    const loop = Animated.loop(
      Animated.timing(round, { toValue: 3, duration: 900, easing: Easing.linear, useNativeDriver: hasNativeDriver }),
    );
    loop.start();
    return () => loop.stop();
  }, [isMoving, round]);
  return (
    <View style={styles.bars}>
      {HEIGHTS.map((outputRange, at) => (
        <Animated.View
          key={at}
          style={[
            styles.bar,
            { transform: [{ scaleY: round.interpolate({ inputRange: [0, 1, 2, 3], outputRange }) }] },
          ]}
        />
      ))}
    </View>
  );
}

const styles = scaleStyle({
  bars: { flexDirection: 'row', gap: 5 },
  bar: { width: 5, height: 28, borderRadius: 3, transformOrigin: 'bottom', backgroundColor: '$White' },
});
