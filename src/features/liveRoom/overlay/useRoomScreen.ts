import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { setKeyboardPans } from '#/platform/keyboardViews';
import { ignoreError } from '#/utils/ignoreError';
import { onKeepAlwaysBright } from '#/utils/screen';

/** The screen that was left gives both back first. */
const DELAY = 200;

function claim(isClaimed: boolean) {
  setKeyboardPans(isClaimed);
  onKeepAlwaysBright(isClaimed).catch(ignoreError);
}

/** While a room is in front the display stays on, and the keyboard does not squeeze the picture. */
export function useRoomScreen() {
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused) return;
    const timer = setTimeout(() => claim(true), DELAY);
    return () => {
      clearTimeout(timer);
      claim(false);
    };
  }, [isFocused]);
}
