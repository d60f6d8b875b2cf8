import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { hasNativeDriver } from '#/platform/views/nativeDriver';
import { animatedDuration } from '../constants';

/**
 * Animates an element when it appears and disappears: `progress` runs from 0 (hidden) to 1 (visible). `isDrawn` becomes
 * false when the element is fully hidden.
 */
export function usePresence(isShown: boolean, duration = animatedDuration) {
  const [progress] = useState(() => new Animated.Value(Number(isShown)));
  const [isDrawn, setDrawn] = useState(isShown);
  if (isShown && !isDrawn) setDrawn(true);

  useEffect(() => {
    if (!isDrawn) return;
    const toValue = Number(isShown);
    const animation = Animated.timing(progress, { toValue, duration, useNativeDriver: hasNativeDriver });
    animation.start(({ finished }) => finished && setDrawn(isShown));
    return () => animation.stop();
  }, [isShown, isDrawn, duration, progress]);

  const from = (distance: number) => progress.interpolate({ inputRange: [0, 1], outputRange: [distance, 0] });
  return { isDrawn, progress, from };
}
