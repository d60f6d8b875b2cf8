import { useState } from 'react';
import { Animated, type EasingFunction, Platform } from 'react-native';
import { useUpdateEffect } from './hooks';

interface Timing {
  duration: number;
  easing?: EasingFunction;
}

/** An animated value that moves to `toValue` whenever that changes. */
export function useTiming(toValue: number, timing: Timing) {
  const [value] = useState(() => new Animated.Value(toValue));
  useUpdateEffect(() => {
    Animated.timing(value, { ...timing, toValue, useNativeDriver: Platform.OS !== 'web' }).start();
  }, [toValue]);
  return value;
}
