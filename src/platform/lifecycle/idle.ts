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
