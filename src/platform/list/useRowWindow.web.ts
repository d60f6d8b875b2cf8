import { type RefObject, startTransition, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { createRowWatcher, viewportOf } from './rowWatcher.web';
import { covers, edgesOf, isBlank, nextSpan, type Span, spanAt, type Stretch } from './spans';

/** The rendered rows, and the heights of the spacers above and below them. */
interface RowWindow extends Span {
  above: number;
  below: number;
  /** They come into an empty screen, as after a jump. */
  fillsBlank: boolean;
}

/** What the user sees of a list. */
export interface RowView {
  edges: readonly number[];
  sight: Stretch;
  /** Infinite until the last row is drawn. */
  distanceFromEnd: number;
}

export interface RowWindowOptions {
  keys: readonly string[];
  /** The first row lies lowest. */
  inverted: boolean;
  /** The height of a row that has not been drawn yet, where it is known. */
  heightOf?: (row: number) => number;
  firstRows: number;
  /** How many screens of rows are drawn on either side of the one in sight. */
  screensAround: number;
  onView: (view: RowView) => void;
}

/**
 * How much of the guessed room an inverted list keeps for the rows at its far end. If they turned out lower than that, the
 * browser would push back whoever has scrolled so far.
 */
const CERTAIN_SHARE = 1 / 3;

const isSame = (one: RowWindow, other: RowWindow) =>
  one.from === other.from &&
  one.to === other.to &&
  one.above === other.above &&
  one.below === other.below &&
  one.fillsBlank === other.fillsBlank;

/** Has a spacer for the other rows from the start, so that a list can open scrolled to one of them. */
function firstWindow({ keys, heightOf, firstRows }: RowWindowOptions): RowWindow {
  const others = keys.slice(firstRows).map((_, at) => heightOf?.(firstRows + at));
  return { from: 0, to: firstRows, above: 0, below: edgesOf(others).at(-1)!, fillsBlank: false };
}

/** The same rows, wherever they have moved: with others in their place, those in sight would jump. */
function follow(drawn: RowWindow, before: readonly string[], keys: readonly string[]) {
  const at = keys.indexOf(before[drawn.from]!);
  const shift = at < 0 ? 0 : at - drawn.from;
  return { ...drawn, from: drawn.from + shift, to: drawn.to + shift };
}

/** Chooses the rows to render in `frame`. Measuring the new ones triggers the next step. */
export function useRowWindow(frame: RefObject<HTMLElement | null>, options: RowWindowOptions) {
  const { keys, inverted, heightOf, screensAround, onView } = options;
  const [watcher] = useState(createRowWatcher);
  const [chosen, choose] = useState(() => ({ keys, rows: firstWindow(options) }));
  const drawn = chosen.keys === keys ? chosen.rows : follow(chosen.rows, chosen.keys, keys);
  const newest = useRef(chosen);
  const lastTop = useRef(0);

  const look = useEffectEvent(() => {
    // Also on a hidden screen: the watcher has to know the rows before they are measured.
    const edges = watcher.edgesOf(keys, heightOf);
    const viewport = frame.current && viewportOf(frame.current, inverted);
    if (!viewport) return;
    const { top, height, distanceFromEnd } = viewport;
    const sight = { top, bottom: top + height };
    const moved = Math.max(-height, Math.min(top - lastTop.current, height));
    lastTop.current = top;
    const reach = screensAround * height;
    const inSight = spanAt(edges, sight);
    // While rows are drawn the list moves on, about as far as since the last look.
    const soon = spanAt(edges, { top: top + Math.min(moved, 0), bottom: sight.bottom + Math.max(moved, 0) });
    const wanted = spanAt(edges, { top: top - reach, bottom: sight.bottom + reach });
    const current = { from: Math.min(drawn.from, keys.length), to: Math.min(drawn.to, keys.length) };
    const { from, to } = nextSpan(current, soon, wanted);
    const room = edges.at(-1)! - edges[to]!;
    const next = {
      from,
      to,
      above: edges[from]!,
      below: inverted ? room * CERTAIN_SHARE : room,
      fillsBlank: isBlank(current, inSight),
    };

    function draw() {
      watcher.keepGuessesAbove(from);
      choose((newest.current = { keys, rows: next }));
    }
    const isPending = newest.current !== chosen && newest.current.keys === keys;
    if (!isSame(next, isPending ? newest.current.rows : drawn)) {
      if (!covers(current, soon)) draw();
      else if (!isPending) startTransition(draw);
    }
    const isEndDrawn = current.to === keys.length && !drawn.below;
    onView({ edges, sight, distanceFromEnd: isEndDrawn ? distanceFromEnd : Infinity });
  });

  useEffect(() => watcher.follow(frame.current!, () => look()), [watcher, frame]);
  useLayoutEffect(() => look(), [keys, onView]);

  return { drawn, watcher };
}
