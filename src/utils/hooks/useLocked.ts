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
    // What ends before the next task has sent nothing, like a form that is not complete.
    let hasWaited = false;
    const nextTask = setTimeout(() => void (hasWaited = true));
    await work(...args).finally(() => {
      clearTimeout(nextTask);
      if (hasWaited) setTimeout(unlock, LATE_PRESS_TIME);
      else unlock();
    });
  };
}
