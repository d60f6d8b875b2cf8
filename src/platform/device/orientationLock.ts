type Listener = (isLandscape: boolean) => void;

const listeners = new Set<Listener>();

/** Hears every lock, whoever asks for it. Returns the call that ends listening. */
export function onOrientationLock(listener: Listener) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export const announceLock = (isLandscape: boolean) => listeners.forEach((listener) => listener(isLandscape));
