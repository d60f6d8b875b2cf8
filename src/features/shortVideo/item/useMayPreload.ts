import { useEffect, useState } from 'react';
import { useDelayed } from '#/utils/hooks/hooks';

/** The mounted video pages: the current one and its neighbours. */
const pages = new Set<{ isStarting: boolean; preload: () => void }>();

const preloadAll = () => pages.forEach((page) => page.preload());

/** Maximum time in ms for which the neighbours of a video wait for it to start. */
const PATIENCE = 10_000;

/** Whether a page may load its video in advance. Until the current one can play, it has the connection to itself. */
export function useMayPreload(isStarting: boolean) {
  const [mayPreload, setMayPreload] = useState(false);
  useDelayed(isStarting, PATIENCE, preloadAll);
  useEffect(() => {
    const page = { isStarting, preload: () => setMayPreload(true) };
    pages.add(page);
    // Runs after the effects of the neighbours, which mount together with this page.
    queueMicrotask(() => {
      if (![...pages].some((one) => one.isStarting)) preloadAll();
    });
    return () => void pages.delete(page);
  }, [isStarting]);
  return mayPreload;
}
