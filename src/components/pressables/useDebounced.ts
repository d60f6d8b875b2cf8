import { useLayoutEffect, useRef } from 'react';

/** Of several quick events only the last one counts, and the newest handler gets it after `wait` ms. 0 lets each through. */
export function useDebounced<Event>(handler: (event: Event) => void, wait: number) {
  const newest = useRef(handler);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useLayoutEffect(() => {
    newest.current = handler;
  });
  return (event: Event) => {
    if (wait === 0) return newest.current(event);
    clearTimeout(timer.current);
    timer.current = setTimeout(() => newest.current(event), wait);
  };
}
