import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KeyboardStickyView } from '#/platform/views/keyboardViews';
import { moderateScale, scaleStyle } from '#/theme';
import { Danmu, type DanmuProps } from '../danmu/Danmu';

const ABOVE_BAR = moderateScale(75);
const ABOVE_KEYBOARD = moderateScale(44.5);

/** The chat at the lower left of a full-screen room; it moves up with the keyboard. */
export function DanmuArea(props: DanmuProps) {
  const bottom = useSafeAreaInsets().bottom + ABOVE_BAR;
  return (
    <KeyboardStickyView
      pointerEvents="box-none"
      offset={{ opened: bottom - ABOVE_KEYBOARD }}
      style={[styles.area, { bottom }]}
    >
      <Danmu {...props} />
    </KeyboardStickyView>
  );
}

const styles = scaleStyle({ area: { position: 'absolute', left: 10, width: 540 } });
