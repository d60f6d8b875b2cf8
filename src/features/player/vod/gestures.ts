import type { Drag } from '#/platform/views/DragArea';

export type GestureKind = 'progress' | 'brightness' | 'volume';

export interface Size {
  width: number;
  height: number;
}

/**
 * What a drag changes, and by how much: `share` is its length relative to the video's size, positive to the right and
 * upwards. Undefined for a drag that has left the video, or goes up or down exactly in its middle.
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

/** The value `prev` moved by a share of the range from 0 to `max`. */
export const onSlidingSetting = (prev: number, share: number, max: number) =>
  Math.min(Math.max(prev + share * max, 0), max);
