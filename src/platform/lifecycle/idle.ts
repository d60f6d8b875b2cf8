import { getAppState } from './appState';

export function whenIdle(task: () => void) {
  if ('requestIdleCallback' in globalThis) requestIdleCallback(task);
  // Safari cannot report idle time.
  else setTimeout(task, 1000);
}

/** Runs a task after the next frame has been rendered. */
export function afterPaint(task: () => void) {
  requestAnimationFrame(() => setTimeout(task));
}

/** Minimum idle time in ms for another step; with less, the next frame could be late. */
const STEP = 5;

/** Milliseconds for steps after a timeout: with one step each time, long tasks would take hours in a busy app. */
const BUSY_TURN = 5;

/** Whether the next step can run without waiting; each wait sets this for the time that it has found. */
let hasTime = () => false;

/** Lets the app respond between the steps of a long task: waits for idle time, at most `atMost` ms. */
export async function waitForIdle(atMost: number) {
  // In the background there are no frames to delay, and timers are throttled.
  if (getAppState() === 'background' || hasTime()) return;
  const idle = await new Promise<IdleDeadline | undefined>((resolve) => {
    const canReportIdle = 'requestIdleCallback' in globalThis;
    if (canReportIdle) requestIdleCallback(resolve);
    // Not the `timeout` option of `requestIdleCallback`, to which React Native adds ten seconds.
    setTimeout(resolve, canReportIdle ? atMost : 0);
  });
  const busyTurnEnd = performance.now() + BUSY_TURN;
  // An idle time ends early when the app gets something else to do.
  hasTime = () => (idle ? idle.timeRemaining() > STEP : performance.now() < busyTurnEnd);
}
