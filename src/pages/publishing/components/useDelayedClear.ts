import { useEffect, useRef } from 'react';

const DELAY = 500;

/** A call that clears something a moment later, unless the screen has gone. */
export function useDelayedClear(clear: () => void) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  return () => {
    clearTimeout(timer.current);
    timer.current = setTimeout(clear, DELAY);
  };
}
