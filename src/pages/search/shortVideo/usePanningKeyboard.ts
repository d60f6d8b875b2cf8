import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { dismissKeyboard, onKeyboard } from '#/platform/device/keyboard';
import { setKeyboardPans } from '#/platform/views/keyboardViews';

/** The pager that led here gives the mode back as it leaves, which has to come first. */
const PAN_DELAY = 500;

/** While the screen is in front the keyboard does not squeeze it, and takes the field's focus with it when it goes. */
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
