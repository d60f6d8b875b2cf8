import { Animated, Easing, Platform } from 'react-native';

const slide = (progress: Animated.Value, distance: number) => ({
  transform: [{ translateY: progress.interpolate({ inputRange: [0, 1], outputRange: [distance, 0] }) }],
});

const zoom = (progress: Animated.Value) => ({
  opacity: progress,
  transform: [{ scale: progress.interpolate({ inputRange: [0, 1], outputRange: [0.8, 1] }) }],
});

const fade = (progress: Animated.Value) => ({ opacity: progress });

/** How an overlay looks on its way: `progress` is 0 while it is away and 1 when it has arrived. */
export const motions = {
  slideInUp: slide,
  slideOutDown: slide,
  zoomIn: zoom,
  zoomOut: zoom,
  fadeIn: fade,
  fadeOut: fade,
};

export function move(progress: Animated.Value, toValue: 0 | 1, duration: number) {
  const easing = toValue ? Easing.out(Easing.cubic) : Easing.in(Easing.cubic);
  return Animated.timing(progress, { toValue, duration, easing, useNativeDriver: Platform.OS !== 'web' });
}
