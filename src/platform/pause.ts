export const pause = (milliseconds: number) => new Promise<undefined>((resolve) => setTimeout(resolve, milliseconds));

/** Waits for a promise, but no longer than the given time; resolves with undefined when that has passed. */
export const inTime = <Value>(coming: Promise<Value>, milliseconds: number) =>
  Promise.race([coming, pause(milliseconds)]);
