import { type Ref, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, Easing, type View, type ViewProps } from 'react-native';

/** The style of the view while it is hidden, as a difference from its normal one. */
export interface Away {
  opacity?: number;
  translateY?: number;
  scale?: number;
}

/** The two inner points of a cubic Bézier curve. */
export type Curve = readonly [x1: number, y1: number, x2: number, y2: number];

export interface TransitionProps extends ViewProps {
  ref?: Ref<View>;
  isThere: boolean;
  away: Away;
  duration: number;
  /** For both directions. By default it eases out when it appears and in when it leaves. */
  curve?: Curve;
  /** Does not animate when it is mounted, only when `isThere` changes. */
  startsInPlace?: boolean;
  /** Not called for an animation that was interrupted. */
  onEnd?: () => void;
}

/** A view that animates in and out, smoothly even while JavaScript is busy. */
export function Transition({ isThere, away, duration, curve, startsInPlace, onEnd, style, ...rest }: TransitionProps) {
  const [progress] = useState(() => new Animated.Value(Number(!!startsInPlace && isThere)));
  const staysPut = useRef(startsInPlace);
  const end = useEffectEvent(() => onEnd?.());
  const start = useEffectEvent((toValue: number) => {
    if (staysPut.current) {
      staysPut.current = false;
      return;
    }
    const easing = curve ? Easing.bezier(...curve) : (toValue ? Easing.out : Easing.in)(Easing.cubic);
    const animation = Animated.timing(progress, { toValue, duration, easing, useNativeDriver: true });
    animation.start(({ finished }) => finished && end());
    return () => animation.stop();
  });
  useEffect(() => start(Number(isThere)), [isThere]);

  const { opacity = 1, translateY = 0, scale = 1 } = away;
  const between = (...outputRange: number[]) => progress.interpolate({ inputRange: [0, 1], outputRange });
  const transform = [{ translateY: between(translateY, 0) }, { scale: between(scale, 1) }];
  return <Animated.View {...rest} style={[style, { opacity: between(opacity, 1), transform }]} />;
}
