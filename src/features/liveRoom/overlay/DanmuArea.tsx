import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KeyboardStickyView } from '#/platform/views/keyboardViews';
import { moderateScale, scalePx } from '#/theme';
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
      style={[AREA, { bottom }]}
    >
      <Danmu {...props} />
    </KeyboardStickyView>
  );
}

const AREA = { position: 'absolute', left: scalePx(10), width: scalePx(540) } as const;
