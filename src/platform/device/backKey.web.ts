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

/**
 * Handles a press in WebKit after a page in a frame has gone back: the app's entry then still has the spare one's state.
 * Going forward would reload the app, so the spare entry is added again. Not when the app is left, though: WebKit skips
 * entries that were added without a click, so whoever came back could only leave.
 */
function pressInWebKit() {
  if (!press() && hasPageBefore()) tab.history.back();
  else addSpare();
}

/** Whether the tab is on its way back to the spare entry, where a press will be handled. */
let isPressPending = false;

tab.onpopstate = ({ state }) => {
  const wasPressed = isPressPending;
  // A press first leads to the app's entry. The tab returns to the spare one, which the next press needs, too.
  isPressPending = !isSpare(state) && !isSpare(tab.history.state);
  if (isPressPending) return tab.history.forward();
  if (!isSpare(state)) return pressInWebKit();
  // The user can also go forward to the spare entry, which is no press. `go` leaves the app, if a page is before it.
  if (wasPressed && !press()) tab.history.go(-2);
};

export function onBackKey(listener: BackKeyListener) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}
