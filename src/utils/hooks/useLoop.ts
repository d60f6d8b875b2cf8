import { useEffect, useState } from 'react';
import { Animated, Easing, type EasingFunction } from 'react-native';
import { hasNativeDriver } from '#/platform/views/nativeDriver';

interface Loop {
  duration: number;
  easing?: EasingFunction;
  isRunning?: boolean;
}

/** An animated value that moves from 0 to 1, again and again. */
export function useLoop({ duration, easing = Easing.linear, isRunning = true }: Loop) {
  const [value] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (!isRunning) return;
    // Browsers would otherwise take the endless animation for an interaction, for whose end their lists wait.
    const round = { toValue: 1, duration, easing, isInteraction: false, useNativeDriver: hasNativeDriver };
    const loop = Animated.loop(Animated.timing(value, round));
    loop.start();
    return () => loop.stop();
  }, [value, duration, easing, isRunning]);
  return value;
}
