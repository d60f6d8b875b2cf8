import { createContext, type ReactNode, use, useLayoutEffect, useState, useSyncExternalStore } from 'react';

/** The open layers, from bottom to top. */
let layers: readonly object[] = [];
const listeners = new Set<() => void>();

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

function show(next: typeof layers) {
  layers = next;
  listeners.forEach((listener) => listener());
}

const OwnLayer = createContext<object | undefined>(undefined);

/** Wraps content above the screens, such as an overlay player. While it is open, players below it are paused. */
export function SoundLayer({ children }: { children?: ReactNode }) {
  const [own] = useState({});
  useLayoutEffect(() => {
    show([...layers, own]);
    return () => show(layers.filter((layer) => layer !== own));
  }, [own]);
  return <OwnLayer value={own}>{children}</OwnLayer>;
}

export function useIsSilenced() {
  const own = use(OwnLayer);
  return useSyncExternalStore(subscribe, () => layers.findIndex((layer) => layer === own) < layers.length - 1);
}
