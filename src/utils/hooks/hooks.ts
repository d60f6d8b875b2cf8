import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { NativeScrollEvent } from 'react-native';

/** An effect that leaves out the first draw and runs whenever a watched value has changed. */
export function useUpdateEffect(effect: () => void, watched: readonly unknown[] = []) {
  const seen = useRef(watched);
  useEffect(() => {
    const hasChanged = watched.some((value, index) => !Object.is(value, seen.current[index]));
    seen.current = watched;
    if (hasChanged) effect();
  });
}

/** The value once it has stayed the same for `delay` milliseconds. */
export function useDebounce<Value>(value: Value, delay: number) {
  const [settled, setSettled] = useState(value);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(() => value), delay);
    return () => clearTimeout(timer);
  }, [value, delay]);
  return settled;
}

type ScrollMeasures = Pick<NativeScrollEvent, 'contentOffset' | 'contentSize' | 'layoutMeasurement'>;

interface ScrollOptions {
  /** Milliseconds between two looks at the scroll position; 0 looks at every event. */
  throttleWait?: number;
  /** How far from the end more is loaded. */
  triggerDistance?: number;
}

/** Loads more whenever the user scrolls towards the end, further than the last time. */
export function useInfiniteScroll(
  load: () => void,
  { throttleWait = 0, triggerDistance = 300 }: ScrollOptions = {},
): [onScroll: (event: { nativeEvent?: ScrollMeasures }) => void, isLoading: boolean] {
  const [isLoading, setLoading] = useState(false);
  const lastOffset = useRef(0);
  const newest = useRef<ScrollMeasures>(undefined);

  function look({ contentOffset: { y }, layoutMeasurement, contentSize }: ScrollMeasures) {
    const isNearEnd = y + layoutMeasurement.height + triggerDistance >= contentSize.height;
    if (isLoading || y <= lastOffset.current || !isNearEnd) return;
    lastOffset.current = y;
    setLoading(true);
  }

  function onScroll({ nativeEvent }: { nativeEvent?: ScrollMeasures }) {
    if (!nativeEvent) return;
    if (!throttleWait) return look(nativeEvent);
    const isWaiting = newest.current;
    newest.current = nativeEvent;
    if (isWaiting) return;
    setTimeout(() => {
      if (newest.current) look(newest.current);
      newest.current = undefined;
    }, throttleWait);
  }

  useUpdateEffect(() => {
    if (!isLoading) return;
    setLoading(false);
    load();
  }, [isLoading]);

  return [onScroll, isLoading];
}

/** Acts once `isDue` has held for `delay` milliseconds. */
export function useDelayed(isDue: boolean, delay: number, action: () => void) {
  const act = useEffectEvent(action);
  useEffect(() => {
    if (!isDue) return;
    const timer = setTimeout(() => act(), delay);
    return () => clearTimeout(timer);
  }, [isDue, delay]);
}

/** Calls the newest `callback` every `delayMs` milliseconds; null holds it. A change of `extraDep` begins a new period. */
export function useInterval(callback: () => void, delayMs: number | null, extraDep?: unknown) {
  const tick = useEffectEvent(callback);
  useEffect(() => {
    if (delayMs === null) return;
    const timer = setInterval(() => tick(), delayMs);
    return () => clearInterval(timer);
  }, [delayMs, extraDep]);
}
