import { onAppState } from '../lifecycle/appState';

/** Milliseconds in front after which no answer is expected. The other app may still be opening, or answering. */
const PATIENCE = 3000;

/** Milliseconds for which a payment that has ended as cancelled or unknown may still succeed. */
export const ARRIVAL_TIME = 300_000;

/** Whether a payment may still succeed. Its end lies in the future after the phone's clock was set back. */
export const mayArrive = (endedAt: number) => Math.abs(Date.now() - endedAt) < ARRIVAL_TIME;

/**
 * Waits for the answer of another app. Resolves with undefined if the user returns without one, as by the app switcher.
 * `state` is that of this app, once the other one has been opened.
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
