import type { BackKeyListener } from './backKey';

const listeners: BackKeyListener[] = [];

const press = () => listeners.toReversed().some((listener) => listener());

// Event with which tests and the development frame simulate the back key.
window.addEventListener('backkey', press);

/** The window with the back button: around the app's own frame, whose history entries a reload would lose. */
const tab = window.frameElement ? window.parent : window;

const SPARE = 'spare';

/** Whether a page is open in a frame; hidden ones have no size. */
const isPageOpen = () => [...document.querySelectorAll('iframe')].some(({ clientWidth }) => clientWidth > 0);

/**
 * Adds a history entry, so that the browser's back button leaves that entry instead of the app. Browsers skip entries
 * from before the user's first press. The entries of a page in a frame have to stay on top.
 */
function keepSpare() {
  if (tab.history.state !== SPARE && !isPageOpen()) tab.history.pushState(SPARE, '');
}
window.addEventListener('click', keepSpare, true);
window.addEventListener('keydown', keepSpare, true);

let isPressed = false;
tab.onpopstate = ({ state }) => {
  if (state !== SPARE) {
    // The next press needs the spare entry too.
    isPressed = true;
    tab.history.forward();
  } else if (isPressed) {
    isPressed = false;
    // Without a page before the app, this does nothing.
    if (!press()) tab.history.go(-2);
  }
};

export function onBackKey(listener: BackKeyListener) {
  listeners.push(listener);
  return () => {
    const index = listeners.lastIndexOf(listener);
    if (index >= 0) listeners.splice(index, 1);
  };
}
