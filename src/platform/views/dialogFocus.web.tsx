import { type RefObject, useEffect } from 'react';
import type { View } from 'react-native';

/** The open dialogs; the topmost is last. */
const dialogs: HTMLElement[] = [];

document.addEventListener('focusin', ({ target }) => {
  const dialog = dialogs.at(-1);
  if (dialog && !dialog.contains(target as Node)) dialog.focus({ preventScroll: true });
});

const ESCAPE = 27;

// Escape acts as the back key. While an input method is composing, the key belongs to it and has another code.
document.addEventListener('keydown', ({ keyCode }) => {
  if (keyCode === ESCAPE && dialogs.length) window.dispatchEvent(new Event('backkey'));
});

/** Keeps the keyboard's focus inside the dialog. */
export function DialogFocus({ dialog }: { dialog: RefObject<View | null> }) {
  useEffect(() => holdFocus(dialog.current), [dialog]);
  return null;
}

function holdFocus(dialog: unknown) {
  if (!(dialog instanceof HTMLElement)) return () => {};
  const opener = document.activeElement;
  dialogs.push(dialog);
  // Sorted by position in the page, as the dialogs of a screen that becomes visible again register in any order.
  dialogs.sort((one, other) => (one.compareDocumentPosition(other) & Node.DOCUMENT_POSITION_FOLLOWING ? -1 : 1));
  if (!dialog.contains(opener)) dialog.focus({ preventScroll: true });
  return () => {
    dialogs.splice(dialogs.indexOf(dialog), 1);
    // The focus does not return to text fields, which would open the keyboard again.
    const goesBack = opener instanceof HTMLElement && opener.isConnected && !opener.matches('input, textarea');
    if (goesBack) opener.focus({ preventScroll: true });
    // The dialog may stay in the page, hidden or fading out, and must not take any more input.
    else if (dialog.contains(document.activeElement)) (document.activeElement as HTMLElement).blur();
  };
}
