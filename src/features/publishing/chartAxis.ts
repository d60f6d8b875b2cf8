const USUAL_SEGMENTS = 4;

/** Computes a value axis with round whole numbers that includes zero and all values. */
export function axisOf(values: readonly number[]) {
  const least = Math.min(0, ...values);
  const most = Math.max(0, ...values);
  const smallestStep = Math.max((most - least) / USUAL_SEGMENTS, 1);
  const magnitude = 10 ** Math.floor(Math.log10(smallestStep));
  const step = magnitude * ([1, 2, 5].find((factor) => factor * magnitude >= smallestStep) ?? 10);
  const bottom = Math.floor(least / step) * step;
  // The chart library omits the ends of an axis with a single segment, so there are at least two.
  const segments = Math.max(Math.ceil(most / step) - bottom / step, 2);
  return { bottom, top: bottom + segments * step, segments };
}
