import type { BackKeyListener } from './backKey';

const listeners: BackKeyListener[] = [];

const press = () => listeners.toReversed().some((listener) => listener());

// Event with which tests and the development frame simulate the back key.
window.addEventListener('backkey', press);

const SPARE = 'spare';

/** Adds a history entry, so that the browser's back button removes that entry instead of leaving the app. */
function keepSpare() {
  if (window.history.state !== SPARE) window.history.pushState(SPARE, '');
}

// Runs at once, before pages in frames add history entries of their own.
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
