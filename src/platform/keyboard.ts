import { useSyncExternalStore } from 'react';
import { Keyboard } from 'react-native';

export const dismissKeyboard = () => Keyboard.dismiss();

/** Phones do so by themselves. */
export function putCursorAtEnd(_field: unknown) {}

function subscribe(onChange: () => void) {
  const subscriptions = [
    Keyboard.addListener('keyboardDidShow', onChange),
    Keyboard.addListener('keyboardDidHide', onChange),
  ];
  return () => subscriptions.forEach((subscription) => subscription.remove());
}

export const useKeyboardShown = () => useSyncExternalStore(subscribe, () => Keyboard.isVisible());
