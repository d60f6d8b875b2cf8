import { Animated, View } from 'react-native';
import { useLoop } from '#/utils/hooks/useLoop';
import { DELAYS, dotStyles, PERIOD } from './dots';

export function DotIndicator() {
  const clock = useLoop({ duration: PERIOD });
  return (
    <View role="progressbar" aria-label="加載中" style={dotStyles.row}>
      {DELAYS.map((delay) => {
        const peak = delay / PERIOD + 0.25;
        const scale = clock.interpolate({
          inputRange: [0, peak - 0.25, peak, peak + 0.25, 1],
          outputRange: [0.5, 0.5, 1, 0.5, 0.5],
        });
        return <Animated.View key={delay} style={[dotStyles.dot, { transform: [{ scale }] }]} />;
      })}
    </View>
  );
}
