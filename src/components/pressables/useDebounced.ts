import { useLayoutEffect, useRef } from 'react';
import type { GestureResponderEvent } from 'react-native';

/** Of several quick events only the last one counts; the newest handler gets it when `wait` ms have passed. */
export function useDebounced(handler: (event: GestureResponderEvent) => void, wait: number) {
  const newest = useRef(handler);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useLayoutEffect(() => {
    newest.current = handler;
  });
  return (event: GestureResponderEvent) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => newest.current(event), wait);
  };
}
