import { Animated, View } from 'react-native';
import { scaleStyle } from '#/theme';
import { useLoop } from '#/utils/hooks/useLoop';

/** Heights of each bar at the animation's keyframes. */
const HEIGHTS = [
  [0.4, 1, 0.6, 0.4],
  [1, 0.5, 0.3, 1],
  [0.6, 0.3, 1, 0.6],
];

/** Three animated bars, the symbol of a running live. */
export function LivingBars({ isMoving }: { isMoving: boolean }) {
  const clock = useLoop({ duration: 900, isRunning: isMoving });
  return (
    <View style={styles.bars}>
      {HEIGHTS.map((outputRange, index) => (
        <Animated.View
          key={index}
          style={[
            styles.bar,
            { transform: [{ scaleY: clock.interpolate({ inputRange: [0, 1 / 3, 2 / 3, 1], outputRange }) }] },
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
