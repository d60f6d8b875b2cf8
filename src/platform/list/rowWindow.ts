import { covers, edgesOf, isBlank, nextSpan, type Span, spanAt, type Stretch } from './spans';

/** The range of rendered rows, and the heights of the spacers before and after it. */
export interface RowWindow extends Span {
  above: number;
  below: number;
  /** Whether the visible area was blank before these rows, as after a jump. Scroll anchoring is off meanwhile. */
  fillsBlank: boolean;
}

export interface Metrics {
  /** The top of each row, followed by the bottom of the last one. */
  edges: readonly number[];
  /** The visible part of the list. */
  sight: Stretch;
  /** Distance scrolled since the last measurement; negative when scrolling up. */
  moved: number;
}

export interface WindowSettings {
  /** Whether the list is reversed, with its first row at the bottom. */
  inverted: boolean;
  /** Number of screens of rows to render before and after the visible one. */
  screensAround: number;
}

/**
 * Share of the estimated height that an inverted list reserves for rows not rendered yet. If the rows turned out lower
 * than the reserved space, the browser would scroll the user back.
 */
const CERTAIN_SHARE = 1 / 3;

/** The rows rendered first. The spacers are complete from the start, so that a list can open scrolled to any row. */
export function firstWindow(rowCount: number, firstRows: number, heightOf?: (row: number) => number): RowWindow {
  const rowsBelow = Math.max(rowCount - firstRows, 0);
  const heightsBelow = Array.from({ length: rowsBelow }, (_, index) => heightOf?.(firstRows + index));
  // `to` may lie beyond the last row: an empty list then renders its first rows as soon as they arrive.
  return { from: 0, to: firstRows, above: 0, below: edgesOf(heightsBelow).at(-1)!, fillsBlank: false };
}

/** Keeps the same rows after a change of the list, so that none jumps. The next measurement corrects the spacers. */
export function followRows(drawn: RowWindow, before: readonly string[], keys: readonly string[]): RowWindow {
  const index = keys.indexOf(before[drawn.from]!);
  return index < 0 ? drawn : { ...drawn, from: index, to: index + drawn.to - drawn.from };
}

/** The range to render next, and whether it is urgent because it includes visible rows. */
export function nextWindow(drawn: Span, { edges, sight, moved }: Metrics, { inverted, screensAround }: WindowSettings) {
  const { top, bottom } = sight;
  const reach = screensAround * (bottom - top);
  // By the time the rows are rendered, the list will have moved about as far as since the last measurement.
  const soon = spanAt(edges, { top: top + Math.min(moved, 0), bottom: bottom + Math.max(moved, 0) });
  const wanted = spanAt(edges, { top: top - reach, bottom: bottom + reach });
  const { from, to } = nextSpan(drawn, soon, wanted);
  const below = edges.at(-1)! - edges[to]!;
  const next: RowWindow = {
    from,
    to,
    above: edges[from]!,
    below: inverted ? below * CERTAIN_SHARE : below,
    fillsBlank: isBlank(drawn, spanAt(edges, sight)),
  };
  return { next, isUrgent: !covers(drawn, soon) };
}

export const isSameWindow = (one: RowWindow, other: RowWindow) =>
  (Object.keys(one) as (keyof RowWindow)[]).every((key) => one[key] === other[key]);
