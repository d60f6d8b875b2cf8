import type { PushProperties } from './pusher';

/** Points of blur for each level, by smoothing style. */
const SMOOTHING = [0.16, 0.1, 0.22];

/** How far a level lifts the middle tones. */
const WHITENING = 0.03;
/** The same for red, green and blue. */
const BLUSH = [0.02, -0.004, -0.004];

/** Steps of a curve without a filter. */
const STEPS = 16;
const BYTES_OF_PIXEL = 4;

export const blurOf = ({ setBeautyStyle, setBeautyLevel }: PushProperties) =>
  (SMOOTHING[setBeautyStyle] ?? 0) * setBeautyLevel;

/** For red, green and blue: what even steps from 0 to 1 become. `strip` holds the filter's pixels. */
export function colourCurves(
  { setSpecialRatio, setWhitenessLevel, setRuddyLevel }: PushProperties,
  strip?: ArrayLike<number>,
) {
  const length = strip ? strip.length / BYTES_OF_PIXEL : STEPS;
  return BLUSH.map((blush, channel) =>
    Array.from({ length }, (_, at) => {
      const plain = at / (length - 1);
      const filtered = strip ? strip[at * BYTES_OF_PIXEL + channel]! / 255 : plain;
      const mixed = plain + (filtered - plain) * setSpecialRatio;
      return mixed ** (1 - WHITENING * setWhitenessLevel - blush * setRuddyLevel);
    }),
  );
}
