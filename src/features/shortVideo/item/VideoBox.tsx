import type { ReactNode } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getReactRatio } from '#/utils/screen';
import { windowHeight } from '#/utils/theme';
import { useTiming } from '#/utils/useTiming';

const SHRINK = { duration: 200, easing: Easing.inOut(Easing.ease), isLayout: true };

/** The room that the shrunken box leaves to a sheet. */
export const useSheetHeight = () => windowHeight - useSafeAreaInsets().top - getReactRatio();

interface VideoBoxProps {
  pageHeight: number;
  /** Makes way for a sheet, as a 16:9 picture at the top. */
  isShrunken: boolean;
  isFull: boolean;
  children: ReactNode;
}

export function VideoBox({ pageHeight, isShrunken, isFull, children }: VideoBoxProps) {
  const { left, right, bottom } = useSafeAreaInsets();
  const shrinking = useTiming(isShrunken ? 1 : 0, SHRINK);
  const room = shrinking.interpolate({ inputRange: [0, 1], outputRange: [0, pageHeight - getReactRatio()] });
  return (
    <Animated.View style={[StyleSheet.absoluteFill, isFull ? { left, right, bottom } : { bottom: room }]}>
      {children}
    </Animated.View>
  );
}
