import { edgesOf, heightsAfterChange } from './spans';

/** The part of the list that a scroll view shows; in an inverted list, all is counted from below. */
export interface Viewport {
  /** Points from the top of the first row to the top of the window. */
  top: number;
  height: number;
  distanceFromEnd: number;
}

/** The rows' frame is a child of the scroll view's content, which is a child of the scrolling element. */
const scrollerOf = (frame: HTMLElement) => frame.parentElement!.parentElement!;

/** `undefined` while the list's screen is hidden. */
export function viewportOf(frame: HTMLElement, inverted: boolean): Viewport | undefined {
  const { scrollTop, scrollHeight, clientHeight: height } = scrollerOf(frame);
  const { offsetTop, offsetHeight, parentElement: content } = frame;
  const before = inverted ? content!.offsetHeight - offsetTop - offsetHeight : offsetTop;
  // Browsers count the way up an inverted list in negative numbers.
  const scrolled = Math.abs(scrollTop);
  if (height) return { top: scrolled - before, height, distanceFromEnd: scrollHeight - scrolled - height };
}

/** Measures the rendered rows, and calls a listener when their heights, the scroll position or the viewport change. */
export function createRowWatcher() {
  const keyOf = new WeakMap<Element, string>();
  let keys: readonly string[] = [];
  let rowOf: ReadonlyMap<string, number> = new Map();
  let heights: (number | undefined)[] = [];
  let edges: number[] | undefined;
  let onChange: (() => void) | undefined;

  const sizes = new ResizeObserver((changes) => {
    for (const { target, contentRect } of changes) {
      const row = rowOf.get(keyOf.get(target)!);
      // A hidden row has no width.
      if (row !== undefined && contentRect.width) heights[row] = contentRect.height;
    }
    edges = undefined;
    onChange?.();
  });

  return {
    /** Where each of these rows begins. */
    edgesOf(newest: readonly string[], heightOf?: (row: number) => number) {
      if (newest !== keys) {
        heights = heightsAfterChange(heights, rowOf, newest);
        keys = newest;
        rowOf = new Map(keys.map((key, row) => [key, row]));
        edges = undefined;
      }
      edges ??= edgesOf(heightOf ? heights.map((height, row) => height ?? heightOf(row)) : heights);
      return edges;
    },

    /** Fixes the estimates for skipped rows above: with a new estimate the rows in sight would move. */
    keepGuessesAbove(firstDrawn: number) {
      for (let row = 0; row < firstDrawn; row += 1) heights[row] = edges![row + 1]! - edges![row]!;
    },

    /** The `ref` of a row. */
    measure(row: HTMLElement, key: string) {
      keyOf.set(row, key);
      sizes.observe(row);
      return () => sizes.unobserve(row);
    },

    follow(frame: HTMLElement, listener: () => void) {
      const scroller = scrollerOf(frame);
      const around = [scroller, frame.parentElement!];
      onChange = listener;
      around.forEach((element) => sizes.observe(element));
      scroller.addEventListener('scroll', listener);
      return () => {
        onChange = undefined;
        around.forEach((element) => sizes.unobserve(element));
        scroller.removeEventListener('scroll', listener);
      };
    },
  };
}

export type RowWatcher = ReturnType<typeof createRowWatcher>;
