import { hideOverlays } from '#/components';

/** Milliseconds that the app needs to come to the foreground. */
const DELAY = 500;

/** Opens a link or a notification. Closes open dialogs and sheets first, as they would cover the new screen. */
export function openFromOutside(open: () => void) {
  setTimeout(() => {
    hideOverlays();
    open();
  }, DELAY);
}
