import { useEffect, useState } from 'react';

/** Minimum time between two renders in ms. */
const PACE = 200;

function createThrottle<Value>(initial: Value, show: (value: Value) => void) {
  let newest = initial;
  let shown = initial;
  let timer: ReturnType<typeof setTimeout> | undefined;

  function flush() {
    if (timer || newest === shown) return;
    shown = newest;
    show(newest);
    timer = setTimeout(() => {
      timer = undefined;
      flush();
    }, PACE);
  }

  return {
    update(change: (value: Value) => Value) {
      newest = change(newest);
      queueMicrotask(flush);
    },
    stop() {
      clearTimeout(timer);
      // React restarts the effect after edits in development, and `flush` must not wait for the cleared timer.
      timer = undefined;
    },
  };
}

/**
 * Throttled state for busy rooms, which may change it a hundred times a second. The first change is rendered in a
 * microtask, and so together with all others of the same event; later ones at most once per `PACE`.
 */
export function useThrottledState<Value>(initial: Value) {
  const [value, setValue] = useState(initial);
  const [{ update, stop }] = useState(() => createThrottle(initial, setValue));
  useEffect(() => stop, [stop]);
  return [value, update] as const;
}
