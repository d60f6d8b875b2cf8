import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useRef } from 'react';
import { AccessibilityInfo, Text, TextInput, type TextProps } from 'react-native';
import { isScreenRead } from '../device/lessMotion';

/** Milliseconds until a new screen has slid into place: screen readers lose what moves. */
const ARRIVAL = 600;

/** The title of a screen. A new screen moves the phone's screen reader to it, unless a field has the focus. */
export function TitleText(props: TextProps) {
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
  return <Text ref={title} {...props} />;
}
