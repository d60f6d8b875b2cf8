import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { dismissKeyboard, onKeyboard } from '#/platform/device/keyboard';
import { setKeyboardPans } from '#/platform/views/keyboardViews';

/** Milliseconds to wait, because closing sheets of the previous screen still reset the keyboard mode. */
const PAN_DELAY = 500;

/** While focused, the screen is moved up by the keyboard, not resized. Hiding the keyboard blurs the field. */
export function usePanningKeyboard() {
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused) return;
    const timer = setTimeout(() => setKeyboardPans(true), PAN_DELAY);
    const stopListening = onKeyboard('hide', dismissKeyboard);
    return () => {
      clearTimeout(timer);
      stopListening();
      setKeyboardPans(false);
    };
  }, [isFocused]);
}
