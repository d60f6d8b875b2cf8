import { useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollViewProps } from 'react-native';
import { ListCell } from '#/platform/ListCell';

/** Three screens of rows on either side of the visible one, drawn in steps that scrolling does not notice. */
const ROW_BUDGET = { windowSize: 7, maxToRenderPerBatch: 4, CellRendererComponent: ListCell };

/** How many screens before its end a list asks for the next page. */
const LOOK_AHEAD = { unmoved: 0.2, moved: 2 };

/** What keeps a list ahead of the thumb. One that nobody has scrolled asks only for the pages that fill it. */
export function useScrollSettings(onScroll: ScrollViewProps['onScroll']) {
  const [hasMoved, setMoved] = useState(false);
  return {
    ...ROW_BUDGET,
    onEndReachedThreshold: hasMoved ? LOOK_AHEAD.moved : LOOK_AHEAD.unmoved,
    onScroll(event: NativeSyntheticEvent<NativeScrollEvent>) {
      setMoved(true);
      onScroll?.(event);
    },
  };
}
