import { useEffect, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { hasNativeDriver } from '#/platform/views/nativeDriver';

const SWEEP_TIME = 1100;

/** A light that sweeps along a line for as long as a wait lasts. */
export function ProgressBar({ style }: { style?: StyleProp<ViewStyle> }) {
  const [phase] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const sweep = Animated.timing(phase, {
      toValue: 1,
      duration: SWEEP_TIME,
      isInteraction: false,
      useNativeDriver: hasNativeDriver,
    });
    const animation = Animated.loop(sweep);
    animation.start();
    return () => animation.stop();
  }, [phase]);

  const through = (outputRange: number[]) => phase.interpolate({ inputRange: [0, 0.5, 1], outputRange });
  const transform = [{ translateX: through([-192, -128, 224]) }, { scaleX: through([0.0001, 0.8, 0.0001]) }];
  return (
    <View role="progressbar" aria-label="正在連接" style={[styles.track, style]}>
      <Animated.View style={[styles.light, { transform }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { height: 2, overflow: 'hidden' },
  light: { flex: 1, borderRadius: 1, backgroundColor: '#fff' },
});
