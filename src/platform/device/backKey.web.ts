import type { BackKeyListener } from './backKey';

const listeners = new Set<BackKeyListener>();

const press = () => [...listeners].reverse().some((listener) => listener());

// Event with which tests and the Escape key simulate the back key.
window.addEventListener('backkey', press);

/** The window whose history is used: not that of the app's own frame, whose entries a reload would lose. */
const tab = window.frameElement?.matches('.phone') ? window.parent : window;

/**
 * The tab's history: a page before the app, if any | the app | the spare entry | pages in frames. The back button leaves the
 * spare entry instead of the app. That entry's state is its position, counted from 1. No other state is a number.
 */
const isSpare = (state: unknown) => typeof state === 'number';

function addSpare() {
  tab.history.pushState(null, '');
  // No entries are ahead of the new one, so the length is its place.
  tab.history.replaceState(tab.history.length, '');
}

/** Whether a page is open in a frame; hidden ones have no size. */
const isPageOpen = () => [...document.querySelectorAll('iframe')].some(({ clientWidth }) => clientWidth > 0);

/**
 * Adds the spare entry if it is missing. Browsers skip entries that were added before the user has clicked or typed;
 * Escape and Alt do not count. The entries of a page in a frame have to stay on top.
 */
function keepSpare() {
  const isNeeded = navigator.userActivation?.hasBeenActive && !isSpare(tab.history.state);
  if (isNeeded && !isPageOpen()) addSpare();
}
window.addEventListener('click', keepSpare, true);
window.addEventListener('keydown', keepSpare, true);

/** Whether the tab showed another page before the app. Only the spare entry tells: it is then at least the third. */
export const hasPageBefore = () => tab.history.state > 2;

// A press of the back key first leads to the app's entry (last branch below). From there the tab returns to the spare
// entry, which the next press needs, too. Only then is the press handled (first branch).
let isPressPending = false;

tab.onpopstate = ({ state }) => {
  const wasPressed = isPressPending;
  isPressPending = false;
  if (isSpare(state)) {
    // Forward to the spare entry: by the last branch, or by the user, which is no press. `go` leaves the app, and does
    // nothing without a page before it.
    if (wasPressed && !press()) tab.history.go(-2);
  } else if (isSpare(tab.history.state)) {
    // Back to the app in WebKit, which still reports the spare entry's state after a page in a frame has gone back. Going
    // forward would reload the app there, so the entry is added again. Not when the app is left, though: WebKit skips
    // entries that were added without a click, so whoever came back could only leave.
    if (!press() && hasPageBefore()) tab.history.back();
    else addSpare();
  } else {
    isPressPending = true;
    tab.history.forward();
  }
};

export function onBackKey(listener: BackKeyListener) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}
