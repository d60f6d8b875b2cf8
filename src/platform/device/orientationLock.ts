type Listener = (isLandscape: boolean) => void;

const listeners = new Set<Listener>();

/** Calls the listener whenever any code locks the orientation. Returns the function that unsubscribes. */
export function onOrientationLock(listener: Listener) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export const announceLock = (isLandscape: boolean) => listeners.forEach((listener) => listener(isLandscape));
