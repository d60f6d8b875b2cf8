import { useEffect, useState } from 'react';
import { Animated, Platform } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useKeyboardHeight } from '#/platform/device/keyboard';
import { moderateScale, scalePx } from '#/utils/theme';
import { Danmu, type DanmuProps } from '../danmu/Danmu';

const ABOVE_BAR = moderateScale(75);
const ABOVE_KEYBOARD = moderateScale(44.5);

/** The danmu at the lower left of a room that fills the screen; it rises with the keyboard. */
export function DanmuArea(props: DanmuProps) {
  const bottom = useSafeAreaInsets().bottom + ABOVE_BAR;
  const keyboardHeight = useKeyboardHeight();
  const lift = keyboardHeight && keyboardHeight + ABOVE_KEYBOARD - bottom;
  const [translateY] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const useNativeDriver = Platform.OS !== 'web';
    const move = Animated.timing(translateY, { toValue: -lift, duration: lift ? 300 : 500, useNativeDriver });
    move.start();
    return () => move.stop();
  }, [lift, translateY]);

  return (
    <Animated.View pointerEvents="box-none" style={[AREA, { bottom, transform: [{ translateY }] }]}>
      <Danmu {...props} />
    </Animated.View>
  );
}

const AREA = { position: 'absolute', left: scalePx(10), width: scalePx(540), maxHeight: moderateScale(280) } as const;
