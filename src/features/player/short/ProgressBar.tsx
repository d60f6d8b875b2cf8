import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { hasNativeDriver } from '#/platform/views/nativeDriver';

/** A light that moves along the lower edge of the video while it connects. */
export function ProgressBar() {
  const [phase] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const sweep = Animated.timing(phase, {
      toValue: 1,
      duration: 1100,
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
    <View role="progressbar" aria-label="正在連接" style={styles.track}>
      <Animated.View style={[styles.bar, { transform }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { position: 'absolute', bottom: 0, left: 0, right: 0, height: 2, overflow: 'hidden', pointerEvents: 'none' },
  bar: { height: '100%', borderRadius: 1, backgroundColor: '#fff' },
});
