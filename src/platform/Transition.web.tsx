import { useEffectEvent, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import type { Away, TransitionProps } from './Transition';

const EASE_OUT = 'cubic-bezier(0.33, 1, 0.68, 1)';
const EASE_IN = 'cubic-bezier(0.32, 0, 0.67, 0)';

const keyframeOf = ({ opacity = 1, translateY = 0, scale = 1 }: Away): Keyframe => ({
  opacity,
  transform: `translateY(${translateY}px) scale(${scale})`,
});

/** The browser's compositor moves it, where `Animated` would need the scripts for every picture. */
export function Transition({ ref, isThere, away, duration, onEnd, ...rest }: TransitionProps) {
  const view = useRef<View>(null);
  const brokenOffAt = useRef<Keyframe>(undefined);
  useImperativeHandle(ref, () => view.current!, []);

  const end = useEffectEvent(() => onEnd?.());
  const start = useEffectEvent((arrives: boolean) => {
    const element = view.current as unknown as HTMLElement;
    const animation = element.animate([brokenOffAt.current ?? keyframeOf(away), keyframeOf(arrives ? {} : away)], {
      duration,
      easing: arrives ? EASE_OUT : EASE_IN,
      fill: arrives ? 'none' : 'forwards',
    });
    animation.onfinish = () => end();
    return () => {
      const { opacity, transform } = getComputedStyle(element);
      brokenOffAt.current = { opacity, transform };
      animation.onfinish = null;
      animation.cancel();
    };
  });
  useLayoutEffect(() => start(isThere), [isThere]);

  return <View ref={view} {...rest} />;
}
