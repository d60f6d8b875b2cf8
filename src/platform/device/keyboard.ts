import { useSyncExternalStore } from 'react';
import { Keyboard, Platform, type TextInputProps, type TextStyle } from 'react-native';

export const dismissKeyboard = () => Keyboard.dismiss();

/** Moves the cursor to the end of a focused field; phones do this by themselves. */
export function putCursorAtEnd(_field: unknown) {}

/** Keeps the cursor of a focused field in place while its typed character is refused; phones do this by themselves. */
export function keepCursor() {}

/** Only iPhones report the keyboard before it moves. */
const keyboardEvent =
  Platform.OS === 'ios'
    ? ({ show: 'keyboardWillShow', hide: 'keyboardWillHide' } as const)
    : ({ show: 'keyboardDidShow', hide: 'keyboardDidHide' } as const);

/** Calls the listener when the keyboard opens or closes. Returns the function that unsubscribes. */
export function onKeyboard(change: keyof typeof keyboardEvent, listener: () => void) {
  const subscription = Keyboard.addListener(keyboardEvent[change], listener);
  return () => subscription.remove();
}

/**
 * Calls the listener with '' when an input method begins to compose in a field, and with undefined when it ends. The
 * number keyboards of phones compose nothing.
 */
export function onComposing(_field: unknown, _listener: (text?: string) => void) {}

/** Style that makes a multiline field grow with its text; phones do this by themselves. */
export const growsWithText: TextStyle = {};

/**
 * Adds rows to a multiline field until its text fits, in browsers that do not support the style `growsWithText`. To be
 * called after each change of the text; returns the clean-up.
 */
export const fitRows = (_field: unknown): (() => void) | undefined => undefined;

/** Props with which the return key of a multiline field sends its text. On phones it starts a new line instead. */
export const sendOnReturn = (_send: () => void): TextInputProps => ({});

function subscribe(onChange: () => void) {
  const subscriptions = [
    Keyboard.addListener('keyboardDidShow', onChange),
    Keyboard.addListener('keyboardDidHide', onChange),
  ];
  return () => subscriptions.forEach((subscription) => subscription.remove());
}

export const useKeyboardShown = () => useSyncExternalStore(subscribe, () => Keyboard.isVisible());
