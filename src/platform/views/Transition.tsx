import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, Easing, type ViewProps } from 'react-native';
import { prefersLessMotion } from '../device/lessMotion';

/** Style of the hidden view, as a difference from the visible one. */
export interface Away {
  opacity?: number;
  translateX?: number;
  translateY?: number;
  scale?: number;
}

/** Control points of a cubic Bézier curve. */
export type Curve = readonly [x1: number, y1: number, x2: number, y2: number];

export interface TransitionProps extends ViewProps {
  isThere: boolean;
  away: Away;
  /** Duration in ms. When the system is set to reduced motion, only fades are animated. */
  duration: number;
  /** Easing for both directions. By default the view eases out when it appears, and in when it disappears. */
  curve?: Curve;
  /** Skips the animation when the view is mounted; only changes of `isThere` are animated. */
  startsInPlace?: boolean;
  /** Called after a completed animation, but not after an interrupted one. */
  onEnd?: () => void;
}

/** A view that is animated when it appears and disappears, smoothly even while JavaScript is busy. */
export function Transition({ isThere, away, duration, curve, startsInPlace, onEnd, style, ...rest }: TransitionProps) {
  const [progress] = useState(() => new Animated.Value(Number(!!startsInPlace && isThere)));
  const skipsNext = useRef(startsInPlace);
  const end = useEffectEvent(() => onEnd?.());
  const start = useEffectEvent((toValue: number) => {
    if (skipsNext.current) {
      skipsNext.current = false;
      return;
    }
    const defaultEasing = toValue ? Easing.out(Easing.cubic) : Easing.in(Easing.cubic);
    const easing = curve ? Easing.bezier(...curve) : defaultEasing;
    const isMotion = !!(away.translateX || away.translateY || away.scale);
    const time = isMotion && prefersLessMotion() ? 0 : duration;
    const animation = Animated.timing(progress, { toValue, duration: time, easing, useNativeDriver: true });
    animation.start(({ finished }) => finished && end());
    return () => animation.stop();
  });
  useEffect(() => start(Number(isThere)), [isThere]);

  const { opacity = 1, translateX = 0, translateY = 0, scale = 1 } = away;
  const between = (...outputRange: number[]) => progress.interpolate({ inputRange: [0, 1], outputRange });
  const transform = [
    { translateX: between(translateX, 0) },
    { translateY: between(translateY, 0) },
    { scale: between(scale, 1) },
  ];
  return <Animated.View {...rest} style={[style, { opacity: between(opacity, 1), transform }]} />;
}
