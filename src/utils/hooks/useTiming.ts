import { useState } from 'react';
import { Animated, type EasingFunction } from 'react-native';
import { hasNativeDriver } from '#/platform/views/nativeDriver';
import { useUpdateEffect } from './hooks';

interface Timing {
  duration: number;
  easing?: EasingFunction;
}

/** An animated value that moves to `toValue` whenever `toValue` changes. */
export function useTiming(toValue: number, timing: Timing) {
  const [value] = useState(() => new Animated.Value(toValue));
  useUpdateEffect(() => {
    Animated.timing(value, { ...timing, toValue, useNativeDriver: hasNativeDriver }).start();
  }, [toValue]);
  return value;
}
