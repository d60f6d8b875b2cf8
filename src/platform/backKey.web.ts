import type { BackKeyListener } from './backKey';

const listeners: BackKeyListener[] = [];

// No browser has this key: tests and the development frame press it by this event.
window.addEventListener('backkey', () => {
  listeners.toReversed().some((listener) => listener());
});

export function onBackKey(listener: BackKeyListener) {
  listeners.push(listener);
  return () => {
    const index = listeners.lastIndexOf(listener);
    if (index >= 0) listeners.splice(index, 1);
  };
}
