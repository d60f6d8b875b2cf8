import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';
import { windowWidth } from '#/theme';

/** A thin progress line that moves slowly while a page loads, and to the end when it has loaded. */
export function LoadProgress({ isLoading }: { isLoading: boolean }) {
  const [width] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const run = (toValue: number, duration: number) =>
      Animated.timing(width, { toValue, duration, easing: Easing.linear, useNativeDriver: false });
    if (isLoading) {
      width.setValue(20);
      run(windowWidth * 0.8, 3000).start();
    } else {
      run(windowWidth, 300).start(({ finished }) => finished && width.setValue(0));
    }
    return () => width.stopAnimation();
  }, [isLoading, width]);
  return <Animated.View style={[styles.line, { width }]} />;
}

const styles = StyleSheet.create({
  line: { position: 'absolute', top: 0, left: 0, height: 1, backgroundColor: 'green', zIndex: 999 },
});
