import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useRef } from 'react';
import { AccessibilityInfo, type Text, TextInput, type View } from 'react-native';
import { isScreenRead } from '../device/lessMotion';

/** Milliseconds until a new screen has slid into place: screen readers lose what moves. */
const ARRIVAL = 600;

/**
 * Returns the `ref` for a screen's title. A new screen moves the phone's screen reader to it, unless a field has the
 * focus; a title that appears later, as the page is scrolled, does not. `isUnknown`: the title has yet to be loaded.
 */
export function useTitleFocus(isUnknown = false) {
  const title = useRef<View & Text>(null);
  const isTold = useRef(false);
  const navigation = use(NavigationContext);
  const takeFocus = useEffectEvent(() => {
    isTold.current = true;
    if (!title.current || navigation?.isFocused() === false || TextInput.State.currentlyFocusedInput()) return;
    AccessibilityInfo.sendAccessibilityEvent(title.current, 'focus');
  });
  useEffect(() => {
    if (isUnknown || isTold.current || !isScreenRead()) return;
    const timer = setTimeout(() => takeFocus(), ARRIVAL);
    return () => clearTimeout(timer);
  }, [isUnknown]);
  return title;
}
