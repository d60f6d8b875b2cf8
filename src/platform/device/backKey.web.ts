import type { BackKeyListener } from './backKey';

const listeners: BackKeyListener[] = [];

const press = () => listeners.toReversed().some((listener) => listener());

// Tests and the development frame press the key by this event.
window.addEventListener('backkey', press);

const SPARE = 'spare';

/** Adds an entry to the browser's history, which its back button takes away in place of the app. */
function keepSpare() {
  if (window.history.state !== SPARE) window.history.pushState(SPARE, '');
}

// Before any page in a frame adds entries of its own.
keepSpare();
window.addEventListener('popstate', () => {
  if (press()) keepSpare();
  else window.history.back();
});

export function onBackKey(listener: BackKeyListener) {
  listeners.push(listener);
  return () => {
    const index = listeners.lastIndexOf(listener);
    if (index >= 0) listeners.splice(index, 1);
  };
}
