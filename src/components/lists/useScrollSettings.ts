import { useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollViewProps } from 'react-native';

/** How many screens of rows a list keeps rendered: the visible one and three on either side. */
const SCREENS_DRAWN = 7;

/** How many screens before its end a list loads the next page, before and after the first scroll. */
const LOOK_AHEAD = { unmoved: 0.2, moved: 2 };

/** Distance from the end, in points, at which a list counts as scrolled to its end. */
const END = 60;

/**
 * Scroll props that load pages ahead of the user, and a function that tells whether the list is scrolled to its end. A
 * list that nobody has scrolled loads only as many pages as fill the screen.
 */
export function useScrollSettings(onScroll: ScrollViewProps['onScroll']) {
  const [hasMoved, setMoved] = useState(false);
  const isAtEnd = useRef(true);
  const settings = {
    windowSize: SCREENS_DRAWN,
    onEndReachedThreshold: hasMoved ? LOOK_AHEAD.moved : LOOK_AHEAD.unmoved,
    // A screen with an `onScroll` of its own gets every scroll event.
    ...(onScroll && { scrollEventThrottle: 1 }),
    onScroll(event: NativeSyntheticEvent<NativeScrollEvent>) {
      const { contentOffset, contentSize, layoutMeasurement } = event.nativeEvent;
      // In browsers, inverted lists report negative offsets.
      isAtEnd.current = Math.abs(contentOffset.y) + layoutMeasurement.height > contentSize.height - END;
      setMoved(true);
      onScroll?.(event);
    },
  };
  return [settings, () => isAtEnd.current] as const;
}
