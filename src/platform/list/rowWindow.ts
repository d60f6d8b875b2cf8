import { covers, edgesOf, isBlank, nextSpan, type Span, spanAt, type Stretch } from './spans';

/** The rendered rows, and the heights of the spacers above and below them. */
export interface RowWindow extends Span {
  above: number;
  below: number;
  /** They come into an empty screen, as after a jump. */
  fillsBlank: boolean;
}

/** One look at the list. */
export interface Look {
  /** The top of each row, and the bottom of the last one. */
  edges: readonly number[];
  /** What the user sees. */
  sight: Stretch;
  /** How far that has moved since the last look; negative on the way up. */
  moved: number;
}

export interface WindowSettings {
  /** The first row lies lowest. */
  inverted: boolean;
  /** How many screens of rows are drawn on either side of the one in sight. */
  screensAround: number;
}

/**
 * How much of the guessed room an inverted list keeps for the rows at its far end. If they turned out lower than that, the
 * browser would push back whoever has scrolled so far.
 */
const CERTAIN_SHARE = 1 / 3;

/** Has a spacer for the other rows from the start, so that a list can open scrolled to one of them. */
export function firstWindow(rowCount: number, firstRows: number, heightOf?: (row: number) => number): RowWindow {
  const others = Array.from({ length: Math.max(rowCount - firstRows, 0) }, (_, at) => heightOf?.(firstRows + at));
  return { from: 0, to: firstRows, above: 0, below: edgesOf(others).at(-1)!, fillsBlank: false };
}

/** The same rows, wherever they have moved: with others in their place, those in sight would jump. */
export function followRows(drawn: RowWindow, before: readonly string[], keys: readonly string[]): RowWindow {
  const at = keys.indexOf(before[drawn.from]!);
  const shift = at < 0 ? 0 : at - drawn.from;
  return { ...drawn, from: drawn.from + shift, to: drawn.to + shift };
}

/** The window to render next, and whether that cannot wait because rows in it are due in sight. */
export function nextWindow(drawn: Span, { edges, sight, moved }: Look, { inverted, screensAround }: WindowSettings) {
  const { top, bottom } = sight;
  const reach = screensAround * (bottom - top);
  // While rows are drawn the list moves on, about as far as since the last look.
  const soon = spanAt(edges, { top: top + Math.min(moved, 0), bottom: bottom + Math.max(moved, 0) });
  const wanted = spanAt(edges, { top: top - reach, bottom: bottom + reach });
  const { from, to } = nextSpan(drawn, soon, wanted);
  const room = edges.at(-1)! - edges[to]!;
  const next: RowWindow = {
    from,
    to,
    above: edges[from]!,
    below: inverted ? room * CERTAIN_SHARE : room,
    fillsBlank: isBlank(drawn, spanAt(edges, sight)),
  };
  return { next, isUrgent: !covers(drawn, soon) };
}

export const isSameWindow = (one: RowWindow, other: RowWindow) =>
  one.from === other.from &&
  one.to === other.to &&
  one.above === other.above &&
  one.below === other.below &&
  one.fillsBlank === other.fillsBlank;
