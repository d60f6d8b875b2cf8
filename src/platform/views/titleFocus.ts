import { NavigationContext } from '@react-navigation/native';
import { type RefObject, use, useEffect, useEffectEvent, useRef, useState } from 'react';
import { AccessibilityInfo, type Text, TextInput, type View } from 'react-native';
import { hasScreenReader } from '../device/lessMotion';
import { isDialogOpen } from './openDialogs';

/** Milliseconds until a new screen has slid into place: screen readers lose what moves. */
const ARRIVAL = 600;

/** Milliseconds for a title to load from the hook's first call. A later one takes no focus: people may be reading. */
const PATIENCE = 3000;

/**
 * Returns the `ref` for a screen's title, and in browsers null. On a new screen the phone's screen reader moves to the
 * title, unless a text field has the focus or a dialog is open. A title that appears later, as the page is scrolled,
 * takes no focus; one that is still to be loaded (`isLoading`) does.
 */
export function useTitleFocus(isLoading = false): RefObject<(View & Text) | null> | null {
  const title = useRef<View & Text>(null);
  const [deadline] = useState(() => Date.now() + PATIENCE);
  const navigation = use(NavigationContext);
  const takeFocus = useEffectEvent(() => {
    if (!title.current || navigation?.isFocused() === false) return;
    if (isDialogOpen() || TextInput.State.currentlyFocusedInput()) return;
    AccessibilityInfo.sendAccessibilityEvent(title.current, 'focus');
  });
  useEffect(() => {
    if (isLoading || Date.now() > deadline || !hasScreenReader()) return;
    const timer = setTimeout(() => takeFocus(), ARRIVAL);
    return () => clearTimeout(timer);
  }, [isLoading, deadline]);
  return title;
}
