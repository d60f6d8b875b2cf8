import type { Drag } from '#/components';

export type GestureKind = 'progress' | 'brightness' | 'volume';

export interface Size {
  width: number;
  height: number;
}

/**
 * What a drag asks for. `share` is its length as a part of the picture, above 0 to the right and upwards.
 * Beside the picture, and straight down its middle, a drag asks for nothing.
 */
export function readDrag(
  { x, y, dx, dy }: Drag,
  { width, height }: Size,
): { kind: GestureKind; share: number } | undefined {
  if (x < 0 || x > width || y < 0 || y > height) return undefined;
  if (Math.abs(dx) > Math.abs(dy)) return { kind: 'progress', share: dx / width };
  if (x === width / 2) return undefined;
  return { kind: x < width / 2 ? 'brightness' : 'volume', share: -dy / height };
}

/** A level, which was `prev` before the drag, moved by a share of its whole range. */
export const onSlidingSetting = (prev: number, share: number, max: number) =>
  Math.min(Math.max(prev + share * max, 0), max);
