import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { dismissKeyboard, onKeyboard } from '#/platform/device/keyboard';
import { setKeyboardPans } from '#/platform/views/keyboardViews';

/** Milliseconds after which the sheets of the pager that opened this screen have reset the mode. */
const PAN_DELAY = 500;

/** While the screen is in front, the keyboard moves it up instead of making it smaller; hiding it leaves the field. */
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
