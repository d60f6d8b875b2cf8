import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { NativeScrollEvent } from 'react-native';

/** Like `useEffect`, but skips the first render. */
export function useUpdateEffect(effect: () => void, watched: readonly unknown[] = []) {
  const seen = useRef(watched);
  useEffect(() => {
    const hasChanged = watched.some((value, index) => !Object.is(value, seen.current[index]));
    seen.current = watched;
    if (hasChanged) effect();
  });
}

/** A debounced value: it updates after staying the same for `delay` ms. */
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
  /** Minimum time in ms between two checks of the scroll position; 0 checks on every event. */
  throttleWait?: number;
  /** Distance from the end at which more is loaded. */
  triggerDistance?: number;
}

/** Loads more when the user scrolls close to the end. */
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

/** Calls `action` once `isDue` has been true for `delay` ms. */
export function useDelayed(isDue: boolean, delay: number, action: () => void) {
  const act = useEffectEvent(action);
  useEffect(() => {
    if (!isDue) return;
    const timer = setTimeout(() => act(), delay);
    return () => clearTimeout(timer);
  }, [isDue, delay]);
}

/** Calls the newest `callback` every `delayMs` ms; null pauses it. A change of `extraDep` restarts the interval. */
export function useInterval(callback: () => void, delayMs: number | null, extraDep?: unknown) {
  const tick = useEffectEvent(callback);
  useEffect(() => {
    if (delayMs === null) return;
    const timer = setInterval(() => tick(), delayMs);
    return () => clearInterval(timer);
  }, [delayMs, extraDep]);
}
