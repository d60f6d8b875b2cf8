import type { Drag } from '#/platform/views/DragArea';
import type { Size } from '#/utils/hooks/useSize';

export type GestureKind = 'progress' | 'brightness' | 'volume';

/**
 * Determines what a drag changes, and by how much: `share` is the drag's length relative to the size of the video,
 * positive to the right and upwards. Undefined for drags that have left the video, and for vertical ones exactly in its
 * middle, which belong to neither half.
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

/** Changes the value `prev` by a share of the range from 0 to `max`. */
export const onSlidingSetting = (prev: number, share: number, max: number) =>
  Math.min(Math.max(prev + share * max, 0), max);
