const listeners = new Set<() => void>();

/** Calls the listener whenever a dialog begins to close. Returns the function that unsubscribes. */
export function onDialogClosing(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export const emitDialogClosing = () => listeners.forEach((listener) => listener());
