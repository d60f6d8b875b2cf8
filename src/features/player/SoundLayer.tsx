import { createContext, type ReactNode, use, useLayoutEffect, useState, useSyncExternalStore } from 'react';
import { observable } from '#/platform/observable';

/** The open layers, from bottom to top. */
const layers = observable<readonly object[]>([]);

const OwnLayer = createContext<object | undefined>(undefined);

/** Wraps content above the screens, such as an overlay player. While it is open, players below it are paused. */
export function SoundLayer({ children }: { children?: ReactNode }) {
  const [own] = useState({});
  useLayoutEffect(() => {
    layers.set([...layers.get(), own]);
    return () => layers.set(layers.get().filter((layer) => layer !== own));
  }, [own]);
  return <OwnLayer value={own}>{children}</OwnLayer>;
}

export function useIsSilenced() {
  const own = use(OwnLayer);
  const getHeight = () => layers.get().findIndex((layer) => layer === own);
  return useSyncExternalStore(layers.subscribe, () => getHeight() < layers.get().length - 1);
}
