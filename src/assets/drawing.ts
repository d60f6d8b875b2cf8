/**
 * An icon as SVG path data. `line` is drawn as an outline, `fill` as a filled shape, in which overlapping parts become
 * holes. The grid has 24 × 24 units; shapes fill about 3 to 21. Outlines are 1.8 wide, with round ends and corners.
 */
export interface IconDrawing {
  line?: string;
  fill?: string;
}

/** Path data of a circle around the point (x, y). */
export const circle = (x: number, y: number, r: number) =>
  `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0z`;

/** Path data of a rectangle whose corners are rounded with the radius `r`. */
export const box = (x: number, y: number, width: number, height: number, r: number) => {
  const corner = (dx: number, dy: number) => `a${r} ${r} 0 0 1 ${dx} ${dy}`;
  const w = width - 2 * r;
  const h = height - 2 * r;
  return `M${x + r} ${y}h${w}${corner(r, r)}v${h}${corner(-r, r)}h${-w}${corner(-r, -r)}v${-h}${corner(r, -r)}z`;
};
