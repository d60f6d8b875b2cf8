import { announceLock } from './orientationLock';

/** A page cannot turn its window, so index.html turns the app within it, or the phone that a wide window shows. */
async function lock(isLandscape: boolean) {
  const frame = window.frameElement?.matches('.phone') ? window.frameElement : document.documentElement;
  frame.classList.toggle('landscape', isLandscape);
  announceLock(isLandscape);
}

export const lockPortrait = () => lock(false);
export const lockLandscape = () => lock(true);
