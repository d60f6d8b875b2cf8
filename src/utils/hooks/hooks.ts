import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { NativeScrollEvent } from 'react-native';
import { reportError } from '#/platform/reportError';

/** Runs an effect whenever a watched value has changed, but not at first. Without watched values it never runs. */
export function useUpdateEffect(effect: () => void, watched: readonly unknown[] = []) {
  const seen = useRef(watched);
  // Not left to `useEffect(…, watched)`, which React may run again although nothing has changed.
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
    // The setter would call a value that is a function.
    const timer = setTimeout(() => setSettled(() => value), delay);
    return () => clearTimeout(timer);
  }, [value, delay]);
  return settled;
}

/** For a `ScrollView`: loads more whenever the user has scrolled further down, close to the end. */
export function useInfiniteScroll(load: () => Promise<unknown>, { triggerDistance = 300 } = {}) {
  const [isLoading, setLoading] = useState(false);
  /** Scroll offset beyond which more is loaded; infinite while a load is pending. */
  const reached = useRef(0);

  async function onScroll({ nativeEvent }: { nativeEvent: NativeScrollEvent }) {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const isNearEnd = contentOffset.y + layoutMeasurement.height + triggerDistance >= contentSize.height;
    if (contentOffset.y <= reached.current || !isNearEnd) return;
    reached.current = Infinity;
    setLoading(true);
    await load().catch(reportError);
    reached.current = contentOffset.y;
    setLoading(false);
  }

  return [onScroll, isLoading] as const;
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
