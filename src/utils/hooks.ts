import { useEffect, useRef } from 'react';

/** An effect that leaves out the first draw and runs whenever a watched value has changed. */
export function useUpdateEffect(effect: () => void, watched: readonly unknown[] = []) {
  const seen = useRef(watched);
  useEffect(() => {
    const hasChanged = watched.some((value, index) => !Object.is(value, seen.current[index]));
    seen.current = watched;
    if (hasChanged) effect();
  });
}
