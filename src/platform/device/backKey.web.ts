import type { BackKeyListener } from './backKey';

const listeners = new Set<BackKeyListener>();

const press = () => [...listeners].reverse().some((listener) => listener());

// Event with which tests and the Escape key simulate the back key.
window.addEventListener('backkey', press);

/** The window whose history is used: not that of the app's own frame, whose entries a reload would lose. */
const tab = window.frameElement?.matches('.phone') ? window.parent : window;

/** The spare history entry has its position in the history as its state, counted from 1. No other state is a number. */
const isSpare = (state: unknown) => typeof state === 'number';

function addSpare() {
  tab.history.pushState(0, '');
  // No entries are ahead of the new one, so the length is its place.
  tab.history.replaceState(tab.history.length, '');
}

/** Whether a page is open in a frame; hidden ones have no size. */
const isPageOpen = () => [...document.querySelectorAll('iframe')].some(({ clientWidth }) => clientWidth > 0);

/**
 * Adds a history entry, so that the browser's back button leaves that entry instead of the app. Browsers skip entries
 * that were added before the user has clicked or typed; Escape and Alt do not count. The entries of a page in a frame
 * have to stay on top.
 */
function keepSpare() {
  const isNeeded = navigator.userActivation?.hasBeenActive && !isSpare(tab.history.state);
  if (isNeeded && !isPageOpen()) addSpare();
}
window.addEventListener('click', keepSpare, true);
window.addEventListener('keydown', keepSpare, true);

/** Whether the tab showed another page before the app. Otherwise the spare entry is the second one of the history. */
export const hasPageBefore = () => tab.history.state > 2;

let isReturning = false;
tab.onpopstate = ({ state }) => {
  const hasReturned = isReturning;
  isReturning = false;
  if (isSpare(state)) {
    // Going forward leads here, too, but is no press of the back key. Without a page before the app, `go` does nothing.
    if (hasReturned && !press()) tab.history.go(-2);
  } else if (isSpare(tab.history.state)) {
    // After a page in a frame has gone back, WebKit still reports the state of the spare entry that was left. Going
    // forward would reload the app there, so the entry is added again. Not when the app is left, though: WebKit skips
    // entries that were added without a click, so whoever came back could only leave.
    if (!press() && hasPageBefore()) tab.history.back();
    else addSpare();
  } else {
    // The next press needs the spare entry too, so the key is handled after returning to it.
    isReturning = true;
    tab.history.forward();
  }
};

export function onBackKey(listener: BackKeyListener) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}
