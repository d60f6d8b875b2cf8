import { useEffect, useReducer } from 'react';
import { useDelayed } from '#/utils/hooks/hooks';

/** The mounted video pages: the current one and its neighbours. */
const pages = new Set<{ isStarting: boolean; preload: () => void }>();

/** Maximum time in ms for which the neighbours of a video wait for it to start. */
const PATIENCE = 10_000;

/** Whether a neighbour of the current video may load. Until that one can play, it has the connection to itself. */
export function useMayPreload(isStarting: boolean) {
  const [mayPreload, preload] = useReducer(() => true, false);
  useDelayed(isStarting, PATIENCE, () => pages.forEach((one) => one.preload()));
  useEffect(() => {
    const page = { isStarting, preload };
    pages.add(page);
    // Runs after the effects of the neighbours, which mount together with this page.
    queueMicrotask(() => {
      if (![...pages].some((one) => one.isStarting)) pages.forEach((one) => one.preload());
    });
    return () => void pages.delete(page);
  }, [isStarting]);
  return mayPreload;
}
