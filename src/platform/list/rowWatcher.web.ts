import { edgesOf, heightsAfterChange } from './spans';

/** The visible part of a list. In an inverted list all distances are measured from the bottom. */
export interface Viewport {
  /** Distance from the top of the first row to the top of the visible part, in points. */
  top: number;
  height: number;
  distanceFromEnd: number;
}

/** The container of the rows is inside the scroll view's content, which is inside the scrolling element. */
const scrollerOf = (frame: HTMLElement) => frame.parentElement!.parentElement!;

/** Measures the visible part; `undefined` while the list's screen is hidden. */
export function viewportOf(frame: HTMLElement, inverted: boolean): Viewport | undefined {
  const { scrollTop, scrollHeight, clientHeight: height } = scrollerOf(frame);
  const { offsetTop, offsetHeight, parentElement: content } = frame;
  const before = inverted ? content!.offsetHeight - offsetTop - offsetHeight : offsetTop;
  // In inverted lists, browsers report negative scroll positions.
  const scrolled = Math.abs(scrollTop);
  if (!height) return undefined;
  return { top: scrolled - before, height, distanceFromEnd: scrollHeight - scrolled - height };
}

/** Measures the rendered rows. Calls a listener when row heights, the scroll position or the visible area change. */
export function createRowWatcher() {
  const keyOf = new WeakMap<Element, string>();
  let keys: readonly string[] = [];
  let rowOf: ReadonlyMap<string, number> = new Map();
  let heights: (number | undefined)[] = [];
  let edges: number[] | undefined;
  let onChange: (() => void) | undefined;

  const sizes = new ResizeObserver((changes) => {
    for (const { target, contentRect } of changes) {
      // The elements around the rows are observed, too, but have no key.
      const row = rowOf.get(keyOf.get(target)!);
      // Hidden rows have no width, and are not measured.
      if (row !== undefined && contentRect.width) heights[row] = contentRect.height;
    }
    edges = undefined;
    onChange?.();
  });

  return {
    setKeys(currentKeys: readonly string[]) {
      if (currentKeys === keys) return;
      heights = heightsAfterChange(heights, rowOf, currentKeys);
      keys = currentKeys;
      rowOf = new Map(keys.map((key, row) => [key, row]));
      edges = undefined;
    },

    getEdges(heightOf?: (row: number) => number) {
      edges ??= edgesOf(heightOf ? heights.map((height, row) => height ?? heightOf(row)) : heights);
      return edges;
    },

    /** Freezes what `getEdges` has estimated for rows above the rendered ones, which new estimates would move. */
    keepGuessesAbove(firstDrawn: number) {
      for (let row = 0; row < firstDrawn; row += 1) heights[row] = edges![row + 1]! - edges![row]!;
    },

    /** Returns the `ref` callback for a row. */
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
