import { type RefObject, useEffect, useEffectEvent, useRef } from 'react';
import { AccessibilityInfo, StyleSheet, View } from 'react-native';
import { dismissKeyboard } from '../device/keyboard';
import { lastPress } from './lastPress';

type ViewRef = RefObject<View | null>;

/** Moves a screen reader to a view, one frame later: what a dialog has covered is hidden until the next rendering. */
const moveReaderTo = (view?: ViewRef) =>
  requestAnimationFrame(() => view?.current && AccessibilityInfo.sendAccessibilityEvent(view.current, 'focus'));

/** Moves the focus into an open dialog, and back when it closes. On phones this is the focus of the screen reader. */
export function DialogFocus({ dialog, name }: { dialog: ViewRef; name?: string }) {
  const title = useRef<View>(null);
  const enter = useEffectEvent(() => moveReaderTo(name ? title : dialog));
  useEffect(() => {
    const opener = lastPress.button;
    dismissKeyboard();
    enter();
    return () => {
      dismissKeyboard();
      moveReaderTo(opener);
    };
  }, []);
  return !!name && <View ref={title} accessible accessibilityLabel={name} style={styles.title} />;
}

const styles = StyleSheet.create({
  // Invisible, but large enough for TalkBack, which skips tiny views.
  title: { position: 'absolute', top: 0, left: 0, right: 0, height: 44, pointerEvents: 'none' },
});
