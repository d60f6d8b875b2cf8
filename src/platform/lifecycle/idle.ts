import { getAppState } from './appState';

/** Runs a task once the app has nothing else to do. */
export function whenIdle(task: () => void) {
  if ('requestIdleCallback' in globalThis) requestIdleCallback(() => task());
  // Safari does not tell.
  else setTimeout(task, 1000);
}

/** Runs a task once the next frame is on the screen. */
export function afterPaint(task: () => void) {
  requestAnimationFrame(() => setTimeout(task));
}

/** In ms. With less idle time left, the next step could delay a frame. */
const STEP = 5;

let hasTime = () => false;

/** Keeps the app smooth during a long task, which calls it between its steps. It waits for idle time, or `atMost` ms. */
export async function waitForIdle(atMost: number) {
  // In the background there are no frames to delay, and timers are slow.
  if (getAppState() === 'background' || hasTime()) return;
  const idle = await new Promise<IdleDeadline | undefined>((resolve) => {
    if ('requestIdleCallback' in globalThis) requestIdleCallback(resolve, { timeout: atMost });
    else setTimeout(resolve);
  });
  // An app that is never idle would stretch a task of thousands of steps over hours.
  const end = idle?.didTimeout ? performance.now() + STEP : 0;
  hasTime = () => performance.now() < end || (idle !== undefined && idle.timeRemaining() > STEP);
}
