import { createContext, type ReactNode, use, useId, useLayoutEffect, useSyncExternalStore } from 'react';
import { observable } from '#/platform/observable';

/** Ids of the open layers, from bottom to top. */
const layers = observable<readonly string[]>([]);

const OwnLayer = createContext<string | undefined>(undefined);

/** Wraps content above the screens, such as an overlay player. While it is open, players below it are paused. */
export function SoundLayer({ children }: { children?: ReactNode }) {
  const own = useId();
  useLayoutEffect(() => {
    layers.set([...layers.get(), own]);
    return () => layers.set(layers.get().filter((layer) => layer !== own));
  }, [own]);
  return <OwnLayer value={own}>{children}</OwnLayer>;
}

/** Whether a layer is open above the one that the caller is in. */
export function useIsSilenced() {
  const own = use(OwnLayer);
  const top = useSyncExternalStore(layers.subscribe, () => layers.get().at(-1));
  return top !== undefined && top !== own;
}
