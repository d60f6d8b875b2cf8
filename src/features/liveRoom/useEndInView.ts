import { useRef } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';

/** Distance from the end, in points, at which a list still counts as scrolled to its end. */
const NEAR = 20;

/** Keeps the newest lines of a chat in view, also while their sizes change, unless the user has scrolled up to read. */
export function useEndInView() {
  const list = useRef<ScrollView>(null);
  /** Ended by scrolling upwards and `letGo`; begins again with `returnToEnd`, or a new line or scroll at the end. */
  const followsEnd = useRef(true);
  /** While a new line has no height, the list stays where it is, and its scroll events are not the user's. */
  const isPaused = useRef(false);
  const scroll = useRef({ y: 0, contentHeight: 0, height: 0 });
  const isAtEnd = () => scroll.current.contentHeight - scroll.current.height - scroll.current.y < NEAR;

  function keepEndInView() {
    if (followsEnd.current && !isPaused.current) list.current?.scrollToEnd({ animated: false });
  }

  return {
    list,
    /** To be called in a layout effect after each change of the lines, with `false` while a new one has no height. */
    handleNewLines(areMeasured = true) {
      isPaused.current = !areMeasured;
      // Right after a new line, the sizes are still those without it, so they tell whether the end was in view before.
      // `followsEnd` keeps that until the line has its height. A chat too short to scroll follows again only by this.
      if (isAtEnd()) followsEnd.current = true;
      keepEndInView();
    },
    /** Stays at the current line until a new line or a scroll finds the end in view. */
    letGo() {
      followsEnd.current = false;
    },
    /** Returns to the end, for instance because the user has sent a message. */
    returnToEnd() {
      followsEnd.current = true;
      keepEndInView();
    },
    /** Props of the list. */
    listener: {
      scrollEventThrottle: 50,
      onLayout({ nativeEvent: { layout } }: LayoutChangeEvent) {
        scroll.current.height = layout.height;
        keepEndInView();
      },
      onContentSizeChange(_: number, contentHeight: number) {
        scroll.current.contentHeight = contentHeight;
        keepEndInView();
      },
      onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
        // Not the user's scrolling: when a new line replaces the oldest one, browsers move the list by themselves.
        if (isPaused.current) return;
        const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
        const isUpwards = contentOffset.y < scroll.current.y;
        scroll.current = { y: contentOffset.y, contentHeight: contentSize.height, height: layoutMeasurement.height };
        // A new line, too, leaves the list above its end. Only scrolling upwards means that the user reads earlier lines.
        if (isAtEnd()) followsEnd.current = true;
        else if (isUpwards) followsEnd.current = false;
      },
    },
  };
}
