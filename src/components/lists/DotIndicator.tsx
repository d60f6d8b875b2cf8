import { Animated, View } from 'react-native';
import { useLoop } from '#/utils/hooks/useLoop';
import { DOT_DELAYS, DOTS_CYCLE, dotStyles } from './dots';

export function DotIndicator() {
  const clock = useLoop({ duration: DOTS_CYCLE });
  return (
    <View role="progressbar" aria-label="加載中" style={dotStyles.row}>
      {DOT_DELAYS.map((delay) => {
        const start = delay / DOTS_CYCLE;
        const scale = clock.interpolate({
          inputRange: [0, start, start + 0.25, start + 0.5, 1],
          outputRange: [0.5, 0.5, 1, 0.5, 0.5],
        });
        return <Animated.View key={delay} style={[dotStyles.dot, { transform: [{ scale }] }]} />;
      })}
    </View>
  );
}
