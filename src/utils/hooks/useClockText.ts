import { useSyncExternalStore } from 'react';
import { onAppState } from '#/platform/lifecycle/appState';

/** Milliseconds between two updates of the texts. */
const STEP = 20_000;

const listeners = new Set<() => void>();
let stop = () => {};

function start() {
  const tell = () => listeners.forEach((listener) => listener());
  const timer = setInterval(tell, STEP);
  // Timers rest while the app is in the background, so the texts are also updated when it returns.
  const stopListening = onAppState(tell);
  stop = () => {
    clearInterval(timer);
    stopListening();
  };
}

/** All texts share one timer. */
function subscribe(listener: () => void) {
  if (!listeners.size) start();
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
    if (!listeners.size) stop();
  };
}

/**
 * A text that depends on the clock, such as "5分钟前", kept up to date while it is visible. Called without this hook,
 * `format` would run only once for each value, because React Compiler keeps its result.
 */
export const useClockText = <Value>(format: (value: Value) => string, value: Value) =>
  useSyncExternalStore(subscribe, () => format(value));
