import type { PushProperties } from './pusher';

// Imitates in browsers how the SDK beautifies the anchor's picture on phones.

/** Blur radius per level of smoothing, by smoothing style. */
const SMOOTHING = [0.16, 0.1, 0.22];

/** Each level of whitening lowers the exponent of the colour curves by this, which brightens the mid-tones. */
const WHITENING = 0.03;
/** The same for each level of rosiness: red becomes brighter, green and blue a little darker. */
const BLUSH = [0.02, -0.004, -0.004];

/** Number of steps in a colour curve without a filter. */
const STEPS = 16;
const BYTES_OF_PIXEL = 4;

export const blurOf = ({ setBeautyStyle, setBeautyLevel }: PushProperties) =>
  (SMOOTHING[setBeautyStyle] ?? 0) * setBeautyLevel;

/** Curves for red, green and blue: the results for even steps from 0 to 1. `strip` holds the filter's pixels. */
export function colourCurves(
  { setSpecialRatio, setWhitenessLevel, setRuddyLevel }: PushProperties,
  strip?: ArrayLike<number>,
) {
  const length = strip ? strip.length / BYTES_OF_PIXEL : STEPS;
  return BLUSH.map((blush, channel) =>
    Array.from({ length }, (_, index) => {
      const plain = index / (length - 1);
      const filtered = strip ? strip[index * BYTES_OF_PIXEL + channel]! / 255 : plain;
      const mixed = plain + (filtered - plain) * setSpecialRatio;
      return mixed ** (1 - WHITENING * setWhitenessLevel - blush * setRuddyLevel);
    }),
  );
}
