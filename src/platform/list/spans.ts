/** A range of rows from `from` up to, but not including, `to`. */
export interface Span {
  from: number;
  to: number;
}

/** A vertical section of the list, in points from the top of its first row. */
export interface Stretch {
  top: number;
  bottom: number;
}

/** Height in points of all rows until the first one has been measured. */
const FIRST_GUESS = 100;
/** Share of the rows missing on one side that each step renders; at least one row. */
const CATCH_UP = 1 / 4;

/** Height of each row; `undefined` until the row has been rendered. */
type Heights = readonly (number | undefined)[];

/** The top of each row, followed by the bottom of the last one. Rows not measured yet get the average height. */
export function edgesOf(heights: Heights) {
  // Plain loops for speed: this runs after each measured row, also in chats of thousands of messages.
  let sum = 0;
  let count = 0;
  for (const height of heights) {
    // Empty rows have a height, but would distort the average.
    if (!height) continue;
    sum += height;
    count += 1;
  }
  const guess = count ? Math.round(sum / count) : FIRST_GUESS;
  let edge = 0;
  const edges = [edge];
  for (const height of heights) {
    edge += height ?? guess;
    edges.push(edge);
  }
  return edges;
}

/** A new row starts with the height of the one in its place before: removing a grid's cell changes all later keys. */
export const heightsAfterChange = (heights: Heights, before: ReadonlyMap<string, number>, keys: readonly string[]) =>
  keys.map((key, row) => heights[before.get(key) ?? row] ?? heights[row]);

/** The rows that overlap a section or end at its top; an empty range at the nearer end when there are none. */
export function spanAt(edges: readonly number[], { top, bottom }: Stretch): Span {
  const count = edges.length - 1;
  let from = 0;
  while (from < count && edges[from + 1]! < top) from += 1;
  let to = from;
  while (to < count && edges[to]! < bottom) to += 1;
  return { from, to };
}

/** The rows of which at least `percent` is inside a section. */
export function rowsIn(edges: readonly number[], stretch: Stretch, percent: number) {
  const { from, to } = spanAt(edges, stretch);
  return Array.from({ length: to - from }, (_, index) => from + index).filter((row) => {
    const top = edges[row]!;
    const bottom = edges[row + 1]!;
    const inside = Math.min(bottom, stretch.bottom) - Math.max(top, stretch.top);
    return inside > 0 && 100 * inside >= percent * (bottom - top);
  });
}

export const covers = (outer: Span, inner: Span) =>
  inner.from === inner.to || (outer.from <= inner.from && inner.to <= outer.to);

/** Whether rows should be visible but none of them is rendered. */
export const isBlank = (drawn: Span, inSight: Span) =>
  inSight.from < inSight.to && (inSight.from >= drawn.to || inSight.to <= drawn.from);

/**
 * The range to render next, unchanged while all wanted rows are drawn. Adds all missing visible rows, or else a few on
 * the side that lacks more, so that frames stay short. Removes unwanted rows in the same step, which saves a layout.
 */
export function nextSpan(drawn: Span, inSight: Span, wanted: Span): Span {
  if (covers(drawn, wanted)) return drawn;
  // After a jump no rows are kept, as those in between would have to be rendered, too.
  const isJump = drawn.to < inSight.from || inSight.to < drawn.from;
  const kept = isJump ? inSight : drawn;
  const from = Math.max(Math.min(kept.from, inSight.from), wanted.from);
  const to = Math.min(Math.max(kept.to, inSight.to), wanted.to);
  if (!covers(drawn, inSight)) return { from, to };
  const missingAbove = from - wanted.from;
  const missingBelow = wanted.to - to;
  const step = Math.ceil(Math.max(missingAbove, missingBelow) * CATCH_UP);
  return missingBelow >= missingAbove ? { from, to: to + step } : { from: from - step, to };
}
