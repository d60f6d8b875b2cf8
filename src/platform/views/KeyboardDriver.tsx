import { createContext, use, useEffect, useState } from 'react';
import { Animated, type ViewProps } from 'react-native';
import { KeyboardController, useKeyboardAnimation } from 'react-native-keyboard-controller';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useKeyboardShown } from '../device/keyboard';
import { withKeyboard } from './KeyboardObserver';

/** Duration of a panel's slide animation in ms. */
const DURATION = 200;
/** Milliseconds to wait for the keyboard; when none appears, the user has a hardware keyboard. */
const LONGEST_WAIT = 1000;

export interface KeyboardDriverProps extends ViewProps {
  /** Height of the open panel at the view's bottom; 0 when none is open. */
  panelHeight?: number;
  /** Whether a text field has the focus, so that the keyboard is open or opening. */
  isTyping?: boolean;
}

/** The larger of two animated values, for which `Animated` has no function of its own. */
function larger(one: Animated.Value, other: Animated.AnimatedSubtraction<number>) {
  const excess = Animated.subtract(other, one);
  const atLeastZero = excess.interpolate({ inputRange: [0, 1], outputRange: [0, 1], extrapolateLeft: 'clamp' });
  return Animated.add(one, atLeastZero);
}

/**
 * The animated height of the panel. When panel and keyboard replace each other, the panel is always the one that waits
 * behind the keyboard, so that no gap appears between them.
 */
function usePanelRise(panelHeight: number, isTyping: boolean, bottom: number) {
  const [rise] = useState(() => new Animated.Value(0));
  const isKeyboardUp = useKeyboardShown();
  const awaitsKeyboard = isTyping && !isKeyboardUp;
  useEffect(() => {
    const keyboard = KeyboardController.state().height - bottom;
    // An opening panel starts behind the keyboard, which then leaves.
    if (panelHeight && keyboard > 0) rise.setValue(Math.min(keyboard, panelHeight));
    const delay = awaitsKeyboard ? LONGEST_WAIT : 0;
    const slide = Animated.timing(rise, { toValue: panelHeight, duration: DURATION, delay, useNativeDriver: true });
    slide.start();
    return () => slide.stop();
  }, [rise, panelHeight, awaitsKeyboard, bottom]);
  return rise;
}

const Lift = createContext<Animated.AnimatedAddition<number> | undefined>(undefined);

function Driver({ panelHeight = 0, isTyping = false, style, ...rest }: KeyboardDriverProps) {
  const { bottom } = useSafeAreaInsets();
  const { height, progress } = useKeyboardAnimation();
  const panel = usePanelRise(panelHeight, isTyping, bottom);
  // The view ends above the phone's bottom bar, which the keyboard covers. The library's `height` is negative.
  const keyboard = Animated.subtract(Animated.multiply(height, -1), Animated.multiply(progress, bottom));
  const lift = larger(panel, keyboard);
  return (
    <Lift value={lift}>
      <Animated.View {...rest} style={[style, { transform: [{ translateY: Animated.multiply(lift, -1) }] }]} />
    </Lift>
  );
}

/** A container that moves up with the keyboard, or with a panel in its place. */
export const KeyboardDriver = withKeyboard(Driver);

/** A part of the `KeyboardDriver` that moves up only once the empty space at its bottom, `freeHeight`, is used up. */
export function StayingView({ freeHeight, style, ...rest }: ViewProps & { freeHeight: number }) {
  const lift = use(Lift);
  // A range may not decrease, but `freeHeight` is negative when the content is higher than its view.
  const translateY = lift?.interpolate({
    inputRange: [0, Math.max(1, freeHeight)],
    outputRange: [0, Math.max(0, freeHeight)],
    extrapolate: 'clamp',
  });
  return <Animated.View {...rest} style={[style, translateY && { transform: [{ translateY }] }]} />;
}
