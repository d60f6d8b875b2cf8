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

/** In ms. A step that takes longer delays a frame. */
const STEP = 5;

let idle: IdleDeadline | undefined;

/** Between two steps of a long task: waits until the app has time for the next one, but not much longer than `atMost` ms. */
export async function waitForIdle(atMost: number) {
  if (idle && idle.timeRemaining() > STEP) return;
  idle = await new Promise<IdleDeadline | undefined>((resolve) => {
    if ('requestIdleCallback' in globalThis) requestIdleCallback(resolve, { timeout: atMost });
    else setTimeout(resolve);
  });
}
