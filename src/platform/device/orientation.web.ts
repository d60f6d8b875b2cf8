import { announceLock } from './orientationLock';

/** Web pages cannot rotate their window, so index.html rotates the app in it, or the phone frame in a wide window. */
async function lock(isLandscape: boolean) {
  const frame = window.frameElement?.matches('.phone') ? window.frameElement : document.documentElement;
  frame.classList.toggle('landscape', isLandscape);
  announceLock(isLandscape);
}

export const lockPortrait = () => lock(false);
export const lockLandscape = () => lock(true);
