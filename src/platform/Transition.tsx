import { type Ref, useEffect, useEffectEvent, useState } from 'react';
import { Animated, Easing, type View, type ViewProps } from 'react-native';

/** How a view differs from its own looks while it is away. */
export interface Away {
  opacity?: number;
  translateY?: number;
  scale?: number;
}

export interface TransitionProps extends ViewProps {
  ref?: Ref<View>;
  isThere: boolean;
  away: Away;
  duration: number;
  /** It has arrived or left; not after a way that was broken off. */
  onEnd?: () => void;
}

/** A view that begins away, and comes and goes at its full rate however busy the scripts are. */
export function Transition({ isThere, away, duration, onEnd, style, ...rest }: TransitionProps) {
  const [progress] = useState(() => new Animated.Value(0));
  const end = useEffectEvent(() => onEnd?.());
  const start = useEffectEvent((toValue: number) => {
    const easing = toValue ? Easing.out(Easing.cubic) : Easing.in(Easing.cubic);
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
