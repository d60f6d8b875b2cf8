import { useSyncExternalStore } from 'react';
import { Keyboard, type TextInputProps, type TextStyle } from 'react-native';

export const dismissKeyboard = () => Keyboard.dismiss();

/** Moves the cursor to the end of a focused field. With autofocus, browsers leave it at the beginning. */
export function putCursorAtEnd(field: unknown) {
  if (!(field instanceof HTMLTextAreaElement)) return;
  field.setSelectionRange(field.value.length, field.value.length);
  field.scrollTop = field.scrollHeight;
}

/** React sets the old text again after the event, which moves the cursor to the end. */
export function keepCursor() {
  const field = document.activeElement;
  if (!(field instanceof HTMLInputElement)) return;
  const placeBeforeTyping = field.selectionEnd! - 1;
  queueMicrotask(() => field.setSelectionRange(placeBeforeTyping, placeBeforeTyping));
}

/** Browsers have no events for the keyboard, so the listener is never called. */
export const onKeyboard = (_change: 'show' | 'hide', _listener: () => void) => () => {};

export function onComposing(field: unknown, listener: (text?: string) => void) {
  if (!(field instanceof HTMLInputElement)) return;
  field.addEventListener('compositionstart', () => listener(''));
  field.addEventListener('compositionend', () => listener());
}

export const growsWithText = { fieldSizing: 'content' } as TextStyle;

/** No line of text is lower than this, in px. */
const LOWEST_LINE = 12;

export function fitRows(field: unknown) {
  if (!(field instanceof HTMLTextAreaElement) || CSS.supports('field-sizing', 'content')) return;
  const isTooLow = () => field.scrollHeight > field.clientHeight;
  const fit = () => {
    if (!field.clientHeight) return;
    // First down until the text no longer fits, then up. A field at its maximum height stays too low, hence the limit.
    while (field.rows > 1 && !isTooLow()) field.rows -= 1;
    while (isTooLow() && field.rows * LOWEST_LINE < field.scrollHeight) field.rows += 1;
  };
  fit();
  // The text may change while its screen is hidden, where nothing can be measured.
  const observer = new ResizeObserver(fit);
  observer.observe(field);
  return () => observer.disconnect();
}

/** While an input method is composing, the return key only confirms the word, and has another key code. */
const RETURN_KEY = 13;

/** The return key sends the text; together with shift it starts a new line. */
export const sendOnReturn = (send: () => void): TextInputProps => ({
  enterKeyHint: 'send',
  onKeyPress(event) {
    const { keyCode, shiftKey } = event.nativeEvent as unknown as KeyboardEvent;
    if (keyCode !== RETURN_KEY || shiftKey) return;
    event.preventDefault();
    send();
  },
});

function subscribe(onChange: () => void) {
  // While the focus moves from one element to another, no element has it, so the check waits.
  const later = () => setTimeout(onChange);
  document.addEventListener('focusin', later);
  document.addEventListener('focusout', later);
  return () => {
    document.removeEventListener('focusin', later);
    document.removeEventListener('focusout', later);
  };
}

const isTextFieldFocused = () =>
  !!document.activeElement?.matches('input:not([type=checkbox], [type=radio], [type=file]), textarea');

/** In browsers, the keyboard counts as open while a text field has the focus. */
export const useKeyboardShown = () => useSyncExternalStore(subscribe, isTextFieldFocused);
