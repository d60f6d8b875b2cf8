import { useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollViewProps } from 'react-native';

/** The screen in sight, and three on either side of it. */
const SCREENS_DRAWN = 7;

/** How many screens before its end a list asks for the next page. */
const LOOK_AHEAD = { unmoved: 0.2, moved: 2 };

/** So near to its end, in points, a list shows its footer. */
const END = 60;

/**
 * What keeps a list ahead of the thumb, and a call that tells whether it stands at its end. One that nobody has scrolled
 * asks only for the pages that fill it.
 */
export function useScrollSettings(onScroll: ScrollViewProps['onScroll']) {
  const [hasMoved, setMoved] = useState(false);
  const isAtEnd = useRef(true);
  const settings = {
    windowSize: SCREENS_DRAWN,
    onEndReachedThreshold: hasMoved ? LOOK_AHEAD.moved : LOOK_AHEAD.unmoved,
    // A screen that listens gets every scroll event.
    ...(onScroll && { scrollEventThrottle: 1 }),
    onScroll(event: NativeSyntheticEvent<NativeScrollEvent>) {
      const { contentOffset, contentSize, layoutMeasurement } = event.nativeEvent;
      // In a browser the way up an inverted list is a negative number.
      isAtEnd.current = Math.abs(contentOffset.y) + layoutMeasurement.height > contentSize.height - END;
      setMoved(true);
      onScroll?.(event);
    },
  };
  return [settings, () => isAtEnd.current] as const;
}
