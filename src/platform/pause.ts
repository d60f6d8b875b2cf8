export const pause = (milliseconds: number) => new Promise<undefined>((resolve) => setTimeout(resolve, milliseconds));

/** Waits for a promise with a timeout, after which it resolves with undefined. */
export const inTime = <Value>(coming: Promise<Value>, milliseconds: number) =>
  Promise.race([coming, pause(milliseconds)]);
