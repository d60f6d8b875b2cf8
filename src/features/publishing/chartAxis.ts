const USUAL_STEPS = 4;

/** A value axis of round, whole numbers that holds all values and zero. */
export function axisOf(values: readonly number[]) {
  const least = Math.min(0, ...values);
  const most = Math.max(0, ...values);
  const needed = Math.max((most - least) / USUAL_STEPS, 1);
  const magnitude = 10 ** Math.floor(Math.log10(needed));
  const step = magnitude * ([1, 2, 5].find((factor) => factor * magnitude >= needed) ?? 10);
  const bottom = Math.floor(least / step) * step;
  // The library draws an axis of a single step without its ends.
  const segments = Math.max(Math.ceil(most / step) - bottom / step, 2);
  return { bottom, top: bottom + segments * step, segments };
}
