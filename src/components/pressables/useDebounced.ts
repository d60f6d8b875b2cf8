import { useLayoutEffect, useRef } from 'react';
import type { GestureResponderEvent } from 'react-native';

/** Of several quick events only the last one counts, and the newest handler gets it after `wait` ms. 0 lets each through. */
export function useDebounced(handler: (event: GestureResponderEvent) => void, wait: number) {
  const newest = useRef(handler);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useLayoutEffect(() => {
    newest.current = handler;
  });
  return (event: GestureResponderEvent) => {
    if (wait === 0) return newest.current(event);
    clearTimeout(timer.current);
    timer.current = setTimeout(() => newest.current(event), wait);
  };
}
