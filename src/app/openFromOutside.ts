import { hideOverlaysOf } from '#/components';

/** The app needs a moment to come to the front. */
const DELAY = 500;

/** Follows a link or a notification. Questions and sheets that are open would stand over the new screen. */
export function openFromOutside(open: () => void) {
  setTimeout(() => {
    hideOverlaysOf(() => true);
    open();
  }, DELAY);
}
