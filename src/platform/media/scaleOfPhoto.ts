/** The maximum width and height in pixels of photos from the crop picker. */
export const MAX_SIZE = 1000;

/** The ratio of height to width above which a photo counts as long, such as a price list. Most screenshots are not. */
const LONG = 2.5;
/** How many times as high as other photos a long one may be. Some phones cannot draw more than 8192 pixels. */
export const LONG_PHOTO_FACTOR = 8;

/**
 * The factor by which a photo is made smaller. A long one keeps its width, without which nobody could read it. Android
 * gives the size -1 when it cannot tell it. The factor is then negative, too, so that the new size is the maximum; this
 * needs both limits.
 */
export function scaleOfPhoto(
  { width, height }: { width: number; height: number },
  { maxWidth = Infinity, maxHeight = Infinity },
) {
  const highest = height / width > LONG ? LONG_PHOTO_FACTOR * maxHeight : maxHeight;
  return Math.min(1, maxWidth / width, highest / height);
}
