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

/** 0 while the keyboard is hidden. */
export const useKeyboardHeight = () =>
  useSyncExternalStore(subscribe, () => (Keyboard.isVisible() ? (Keyboard.metrics()?.height ?? 0) : 0));
