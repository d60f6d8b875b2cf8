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
  /** The height of a row that has not been drawn yet, where it is known. */
  heightOf?: (row: number) => number;
  firstRows: number;
  /** How many screens of rows are drawn on either side of the one in sight. */
  screensAround: number;
  onView: (view: RowView) => void;
}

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

/** Chooses the rows to render in `frame`. Measuring the new ones triggers the next step. */
export function useRowWindow(frame: RefObject<HTMLElement | null>, options: RowWindowOptions) {
  const { keys, heightOf, screensAround, onView } = options;
  const [watcher] = useState(createRowWatcher);
  const [drawn, setDrawn] = useState(() => firstWindow(options));
  const asked = useRef(drawn);

  const look = useEffectEvent(() => {
    const viewport = frame.current && viewportOf(frame.current);
    if (!viewport) return;
    const { top, height, distanceFromEnd } = viewport;
    const edges = watcher.edgesOf(keys, heightOf);
    const sight = { top, bottom: top + height };
    const reach = screensAround * height;
    const inSight = spanAt(edges, sight);
    const wanted = spanAt(edges, { top: top - reach, bottom: sight.bottom + reach });
    const current = { from: Math.min(drawn.from, keys.length), to: Math.min(drawn.to, keys.length) };
    const { from, to } = nextSpan(current, inSight, wanted);
    const room = { above: edges[from]!, below: edges.at(-1)! - edges[to]! };
    const next = { from, to, ...room, fillsBlank: isBlank(current, inSight) };

    function draw() {
      watcher.keepGuessesAbove(from);
      setDrawn((asked.current = next));
    }
    if (!isSame(next, asked.current)) {
      if (!covers(current, inSight)) draw();
      else if (asked.current === drawn) startTransition(draw);
    }
    const isEndDrawn = current.to === keys.length && !drawn.below;
    onView({ edges, sight, distanceFromEnd: isEndDrawn ? distanceFromEnd : Infinity });
  });

  useEffect(() => watcher.follow(frame.current!, () => look()), [watcher, frame]);
  useLayoutEffect(() => look(), [keys, onView]);

  return { drawn, watcher };
}
