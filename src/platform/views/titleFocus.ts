import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useRef } from 'react';
import { AccessibilityInfo, type Text, TextInput } from 'react-native';
import { isScreenRead } from '../device/lessMotion';

/** Milliseconds until a new screen has slid into place: screen readers lose what moves. */
const ARRIVAL = 600;

/**
 * Returns the `ref` for a screen's title. A new screen moves the phone's screen reader to it, unless a field has the
 * focus; a title that appears later, as the page is scrolled, does not.
 */
export function useTitleFocus() {
  const title = useRef<Text>(null);
  const navigation = use(NavigationContext);
  const takeFocus = useEffectEvent(() => {
    if (!title.current || navigation?.isFocused() === false || TextInput.State.currentlyFocusedInput()) return;
    AccessibilityInfo.sendAccessibilityEvent(title.current, 'focus');
  });
  useEffect(() => {
    if (!isScreenRead()) return;
    const timer = setTimeout(() => takeFocus(), ARRIVAL);
    return () => clearTimeout(timer);
  }, []);
  return (view: Text | null) => void (title.current = view);
}
