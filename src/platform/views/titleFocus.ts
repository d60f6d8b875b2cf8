import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useRef, useState } from 'react';
import { AccessibilityInfo, type Text, TextInput, type View } from 'react-native';
import { isScreenRead } from '../device/lessMotion';
import { isDialogOpen } from './openDialogs';

/** Milliseconds until a new screen has slid into place: screen readers lose what moves. */
const ARRIVAL = 600;

/** Milliseconds after which a title that was loading no longer takes the focus: people may be reading the screen. */
const PATIENCE = 3000;

/**
 * Returns the `ref` for a screen's title. A new screen moves the phone's screen reader to it, unless a field has the
 * focus or a dialog is open; a title that appears later, as the page is scrolled, does not. `isUnknown`: the title has
 * yet to be loaded.
 */
export function useTitleFocus(isUnknown = false) {
  const title = useRef<View & Text>(null);
  const [latest] = useState(() => Date.now() + PATIENCE);
  const navigation = use(NavigationContext);
  const takeFocus = useEffectEvent(() => {
    if (!title.current || navigation?.isFocused() === false) return;
    if (isDialogOpen() || TextInput.State.currentlyFocusedInput()) return;
    AccessibilityInfo.sendAccessibilityEvent(title.current, 'focus');
  });
  useEffect(() => {
    if (isUnknown || Date.now() > latest || !isScreenRead()) return;
    const timer = setTimeout(() => takeFocus(), ARRIVAL);
    return () => clearTimeout(timer);
  }, [isUnknown, latest]);
  return title;
}
