import { useState } from 'react';
import { Transition, type TransitionProps } from '#/platform/views/Transition';
import { animatedDuration } from '../constants';

type PresenceProps = Omit<TransitionProps, 'isThere' | 'duration' | 'onEnd'> & { isShown: boolean; duration?: number };

/** A view that exists only while it is shown, and is animated when it appears and disappears. */
export function Presence({ isShown, duration = animatedDuration, ...rest }: PresenceProps) {
  const [isDrawn, setDrawn] = useState(isShown);
  if (isShown && !isDrawn) setDrawn(true);
  return isDrawn && <Transition {...rest} isThere={isShown} duration={duration} onEnd={() => setDrawn(isShown)} />;
}
