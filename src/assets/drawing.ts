/**
 * An icon as SVG path data, drawn on a grid of 24 × 24 units: outlines 1.8 wide with round ends and corners, shapes
 * between 3 and 21. `line` is drawn as an outline, `fill` as a solid (overlapping shapes cut holes into each other).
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
