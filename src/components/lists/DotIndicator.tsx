import { Animated, View } from 'react-native';
import { useLoop } from '#/utils/hooks/useLoop';
import { DELAYS, dotStyles, PERIOD } from './dots';

export function DotIndicator() {
  const clock = useLoop({ duration: PERIOD });
  return (
    <View role="progressbar" aria-label="加載中" style={dotStyles.row}>
      {DELAYS.map((delay) => {
        const start = delay / PERIOD;
        const scale = clock.interpolate({
          inputRange: [0, start, start + 0.25, start + 0.5, 1],
          outputRange: [0.5, 0.5, 1, 0.5, 0.5],
        });
        return <Animated.View key={delay} style={[dotStyles.dot, { transform: [{ scale }] }]} />;
      })}
    </View>
  );
}
