import { onAppState } from '../lifecycle/appState';

/** Milliseconds that this app is in front before the wait ends: the other one may still be opening, or answering. */
const PATIENCE = 3000;

/** Milliseconds for which a payment that has ended as cancelled or unknown may still succeed. */
export const ARRIVAL_TIME = 300_000;

/** Whether a payment may still succeed. An end far in the future counts as long ago: the clock was set back. */
export const mayStillSucceed = (endedAt: number) => Math.abs(Date.now() - endedAt) < ARRIVAL_TIME;

/**
 * Waits for the answer of another app. Resolves with undefined if this app is in front for `PATIENCE` without one.
 * Needs the `state` of this app if the other one has opened before the call, as the user may be back already.
 */
export async function untilReturn<Answer>(answer: Promise<Answer>, state?: string) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let giveUp = () => {};
  const returned = new Promise<void>((resolve) => (giveUp = resolve));
  const watch = (next?: string) => {
    clearTimeout(timer);
    if (next === 'active') timer = setTimeout(giveUp, PATIENCE);
  };
  watch(state);
  const stopWatching = onAppState(watch);
  try {
    return await Promise.race([answer, returned]);
  } finally {
    clearTimeout(timer);
    stopWatching();
  }
}
