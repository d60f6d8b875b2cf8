import { type RefObject, startTransition, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { createRowWatcher, viewportOf } from './rowWatcher.web';
import {
  firstWindow,
  followRows,
  isSameWindow,
  type Metrics,
  nextWindow,
  type RowWindow,
  type WindowSettings,
} from './rowWindow';

/** The visible part of a list and the positions of its rows. */
export interface RowView extends Pick<Metrics, 'edges' | 'sight'> {
  /** Distance from the visible part to the list's end; infinite until the last row is rendered. */
  distanceFromEnd: number;
}

export interface RowWindowOptions extends WindowSettings {
  keys: readonly string[];
  /** Height of a row before it is rendered, where it is known. */
  heightOf?: (row: number) => number;
  firstRows: number;
  /** Called after each measurement; a new function triggers one. */
  onView: (view: RowView) => void;
}

/** Chooses which rows to render inside `frame`. Measuring the new rows triggers the next step. */
export function useRowWindow(frame: RefObject<HTMLElement | null>, options: RowWindowOptions) {
  const { keys, inverted, heightOf, firstRows, onView } = options;
  const [watcher] = useState(createRowWatcher);
  const [rendered, setRendered] = useState(() => ({ keys, rows: firstWindow(keys.length, firstRows, heightOf) }));
  const drawn = rendered.keys === keys ? rendered.rows : followRows(rendered.rows, rendered.keys, keys);
  /** The last range given to React, which shows `rendered` until the new rows are ready. */
  const requested = useRef(rendered);
  const lastTop = useRef(0);

  /** Measures the list and how far it has moved since the last call; returns nothing while its screen is hidden. */
  function measure() {
    // Also while hidden, as the watcher has to know the rows before they are measured.
    watcher.setKeys(keys);
    const viewport = frame.current && viewportOf(frame.current, inverted);
    if (!viewport) return;
    const { top, height, distanceFromEnd } = viewport;
    // After a jump the list does not go on at that speed.
    const moved = Math.max(-height, Math.min(top - lastTop.current, height));
    lastTop.current = top;
    return { edges: watcher.getEdges(heightOf), sight: { top, bottom: top + height }, moved, distanceFromEnd };
  }

  function request(rows: RowWindow, isUrgent: boolean) {
    // While React prepares a range, only an urgent one replaces it. A range of earlier `keys` does not count.
    const isPending = requested.current !== rendered && requested.current.keys === keys;
    if (isPending && !isUrgent) return;
    const latest = isPending ? requested.current.rows : drawn;
    if (isSameWindow(rows, latest)) return;
    watcher.keepGuessesAbove(rows.from);
    const next = { keys, rows };
    requested.current = next;
    const render = () => setRendered(next);
    if (isUrgent) render();
    else startTransition(render);
  }

  const update = useEffectEvent(() => {
    const seen = measure();
    if (!seen) return;
    const rows = { from: Math.min(drawn.from, keys.length), to: Math.min(drawn.to, keys.length) };
    const { next, isUrgent } = nextWindow(rows, seen, options);
    request(next, isUrgent);
    const isEndDrawn = rows.to === keys.length && !drawn.below;
    onView({ ...seen, distanceFromEnd: isEndDrawn ? seen.distanceFromEnd : Infinity });
  });

  useEffect(() => watcher.follow(frame.current!, () => update()), [watcher, frame]);
  // `onView` changes with `onEndReached`, for which the end may be in sight already.
  useLayoutEffect(() => update(), [keys, onView]);

  return { drawn, watcher };
}
