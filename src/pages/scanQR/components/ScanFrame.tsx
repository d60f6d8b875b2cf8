import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { hasNativeDriver } from '#/platform/views/nativeDriver';
import { scalePx, themeMap, windowHeight, windowWidth } from '#/theme';

const side = windowWidth * 0.6;
const SWEEP = 1500;

/** The scanner's frame: a clear square with a moving line, surrounded by a dark overlay. */
export const ScanFrame = () => (
  <View pointerEvents="none" style={styles.screen}>
    <View style={styles.frame}>
      <View style={styles.shade} />
      <ScanLine />
      <View style={[styles.corner, styles.top, styles.left]} />
      <View style={[styles.corner, styles.top, styles.right]} />
      <View style={[styles.corner, styles.bottom, styles.left]} />
      <View style={[styles.corner, styles.bottom, styles.right]} />
    </View>
  </View>
);

function startAnimation(position: Animated.Value) {
  const move = (toValue: number) =>
    Animated.timing(position, {
      toValue,
      duration: SWEEP,
      easing: Easing.linear,
      useNativeDriver: hasNativeDriver,
    });
  const animation = Animated.loop(Animated.sequence([move(1), move(0)]));
  animation.start();
  return animation.stop;
}

function ScanLine() {
  const [position] = useState(() => new Animated.Value(0));
  useEffect(() => startAnimation(position), [position]);
  const translateY = position.interpolate({ inputRange: [0, 1], outputRange: [10, side - 14] });
  return <Animated.View style={[styles.line, { transform: [{ translateY }] }]} />;
}

const CORNER_WIDTH = 3;

const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  frame: {
    width: side,
    height: side,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: themeMap.$White,
  },
  // The dark overlay is a single border larger than the screen, because several views would leave visible gaps.
  shade: {
    position: 'absolute',
    inset: -windowHeight,
    borderWidth: windowHeight,
    borderColor: 'rgba(0, 0, 0, 0.5)',
  },
  line: {
    position: 'absolute',
    left: scalePx(20),
    right: scalePx(20),
    height: 2,
    borderRadius: 1,
    backgroundColor: themeMap.$Green,
  },
  corner: { position: 'absolute', width: 20, height: 20, borderColor: themeMap.$Green },
  top: { top: -1, borderTopWidth: CORNER_WIDTH },
  bottom: { bottom: -1, borderBottomWidth: CORNER_WIDTH },
  left: { left: -1, borderLeftWidth: CORNER_WIDTH },
  right: { right: -1, borderRightWidth: CORNER_WIDTH },
});
