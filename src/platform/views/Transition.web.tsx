import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import { prefersLessMotion } from '../device/lessMotion';
import type { Away, Curve, TransitionProps } from './Transition';

const EASE_OUT: Curve = [0.33, 1, 0.68, 1];
const EASE_IN: Curve = [0.32, 0, 0.67, 0];

const looksOf = ({ opacity = 1, translateX = 0, translateY = 0, scale = 1 }: Away) => ({
  opacity,
  transform: `translate(${translateX}px, ${translateY}px) scale(${scale})`,
});

/** CSS animations run in the browser's compositor, while `Animated` needs JavaScript for every frame. */
export function Transition({ isThere, away, duration, curve, startsInPlace, onEnd, style, ...rest }: TransitionProps) {
  const view = useRef<View>(null);
  // An animation starts where the last one ended or was interrupted; the first one at `away`, even if it stays there.
  const wasThere = useRef<boolean>(undefined);
  const interruptedLooks = useRef<Keyframe>(undefined);

  const end = useEffectEvent(() => onEnd?.());
  const start = useEffectEvent((arrives: boolean) => {
    const skipsAnimation = startsInPlace && wasThere.current === undefined;
    const from = interruptedLooks.current ?? looksOf(wasThere.current ? {} : away);
    wasThere.current = arrives;
    if (skipsAnimation) return;

    const element = view.current as unknown as HTMLElement;
    const easing = `cubic-bezier(${(curve ?? (arrives ? EASE_OUT : EASE_IN)).join()})`;
    const isMotion = !!(away.translateX || away.translateY || away.scale);
    const time = isMotion && prefersLessMotion() ? 0 : duration;
    const animation = element.animate([from, looksOf(arrives ? {} : away)], { duration: time, easing });
    animation.onfinish = () => end();
    return () => {
      // Until it is cancelled, the animation still overrides the new style.
      interruptedLooks.current = animation.playState === 'finished' ? undefined : shownLooksOf(element);
      // The event of an animation that has just finished may still come.
      animation.onfinish = null;
      animation.cancel();
    };
  });
  useLayoutEffect(() => start(isThere), [isThere]);

  return <View ref={view} {...rest} style={[style, !isThere && looksOf(away)]} />;
}

function shownLooksOf(element: HTMLElement): Keyframe {
  const { opacity, transform } = getComputedStyle(element);
  return { opacity, transform };
}
