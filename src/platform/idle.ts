/** Runs a task once the app has nothing else to do. */
export const whenIdle = (task: () => void) => requestIdleCallback(() => task());
