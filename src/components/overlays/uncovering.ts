const listeners = new Set<() => void>();

/** Hears whenever a dialog begins to leave what it has covered. Answers the call that stops listening. */
export function onUncovering(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export const announceUncovering = () => listeners.forEach((listener) => listener());
