import { useRef } from 'react';

/** Milliseconds. A press is handled a moment after the touch, so one that was made meanwhile can come after the end. */
const LATE_PRESS_TIME = 200;

/** The same work, but further presses begin nothing before it has ended: for what orders, pays or sends. */
export function useLocked<Args extends unknown[]>(work: (...args: Args) => Promise<unknown>) {
  const isLocked = useRef(false);
  const unlock = () => void (isLocked.current = false);
  return async (...args: Args) => {
    if (isLocked.current) return;
    isLocked.current = true;
    await work(...args).finally(() => setTimeout(unlock, LATE_PRESS_TIME));
  };
}
