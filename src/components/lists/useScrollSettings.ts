import { useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollViewProps } from 'react-native';

/** The screen in sight, and three on either side of it. */
const SCREENS_DRAWN = 7;

/** How many screens before its end a list asks for the next page. */
const LOOK_AHEAD = { unmoved: 0.2, moved: 2 };

/** What keeps a list ahead of the thumb. One that nobody has scrolled asks only for the pages that fill it. */
export function useScrollSettings(onScroll: ScrollViewProps['onScroll']) {
  const [hasMoved, setMoved] = useState(false);
  return {
    windowSize: SCREENS_DRAWN,
    onEndReachedThreshold: hasMoved ? LOOK_AHEAD.moved : LOOK_AHEAD.unmoved,
    // A screen that listens hears of every step.
    ...(onScroll && { scrollEventThrottle: 1 }),
    onScroll(event: NativeSyntheticEvent<NativeScrollEvent>) {
      setMoved(true);
      onScroll?.(event);
    },
  };
}
