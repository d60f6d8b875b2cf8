import { useSyncExternalStore } from 'react';
import { Keyboard, Platform, type TextInputKeyPressEvent, type TextStyle } from 'react-native';

export const dismissKeyboard = () => Keyboard.dismiss();

/** Phones do so by themselves. */
export function putCursorAtEnd(_field: unknown) {}

/** Only iPhones tell ahead of time. */
const keyboardEvent =
  Platform.OS === 'ios'
    ? ({ show: 'keyboardWillShow', hide: 'keyboardWillHide' } as const)
    : ({ show: 'keyboardDidShow', hide: 'keyboardDidHide' } as const);

/** Returns the call that ends listening. */
export function onKeyboard(change: keyof typeof keyboardEvent, listener: () => void) {
  const subscription = Keyboard.addListener(keyboardEvent[change], listener);
  return () => subscription.remove();
}

/** Lets a field of several lines grow with its text, as phones do by themselves. */
export const growsWithText: TextStyle = {};

/** Whether a key pressed in a field of several lines sends its text. On a phone the return key begins a new line. */
export const isSendKey = (_event: TextInputKeyPressEvent) => false;

function subscribe(onChange: () => void) {
  const subscriptions = [
    Keyboard.addListener('keyboardDidShow', onChange),
    Keyboard.addListener('keyboardDidHide', onChange),
  ];
  return () => subscriptions.forEach((subscription) => subscription.remove());
}

export const useKeyboardShown = () => useSyncExternalStore(subscribe, () => Keyboard.isVisible());
