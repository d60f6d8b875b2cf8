import { useSyncExternalStore } from 'react';
import { Keyboard, type TextInputKeyPressEvent, type TextStyle } from 'react-native';

export const dismissKeyboard = () => Keyboard.dismiss();

const isShown = () =>
  !!document.activeElement?.matches('input:not([type=checkbox], [type=radio], [type=file]), textarea');

/** A browser leaves the cursor before the text of a field that takes the focus by itself. */
export function putCursorAtEnd(field: unknown) {
  if (!(field instanceof HTMLTextAreaElement)) return;
  field.setSelectionRange(field.value.length, field.value.length);
  field.scrollTop = field.scrollHeight;
}

/** Browsers report no keyboard events. */
export const onKeyboard = (_change: 'show' | 'hide', _listener: () => void) => () => {};

export const growsWithText = { fieldSizing: 'content' } as TextStyle;

/** The return key does, and begins a new line together with the shift key. */
export function isSendKey(event: TextInputKeyPressEvent) {
  const { key, shiftKey, isComposing } = event.nativeEvent as unknown as KeyboardEvent;
  const sends = key === 'Enter' && !shiftKey && !isComposing;
  if (sends) event.preventDefault();
  return sends;
}

function subscribe(onChange: () => void) {
  // While focus moves, no element has it; ask when it has arrived.
  const later = () => setTimeout(onChange);
  document.addEventListener('focusin', later);
  document.addEventListener('focusout', later);
  return () => {
    document.removeEventListener('focusin', later);
    document.removeEventListener('focusout', later);
  };
}

/** A focused text field counts as a shown keyboard. */
export const useKeyboardShown = () => useSyncExternalStore(subscribe, isShown);
