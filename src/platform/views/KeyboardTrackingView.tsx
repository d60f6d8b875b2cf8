import { createContext, use, useEffect, useState } from 'react';
import { Animated, type ViewProps } from 'react-native';
import { KeyboardController, useKeyboardAnimation } from 'react-native-keyboard-controller';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useKeyboardShown } from '../device/keyboard';

/** How long a panel slides, in ms. */
const DURATION = 200;
/** When no keyboard has appeared by then, the user has a hardware keyboard. */
const LONGEST_WAIT = 1000;

export interface KeyboardTrackingViewProps extends ViewProps {
  /** Of the panel that is open at the view's lower end. */
  panelHeight?: number;
  /** A field has the focus, so the keyboard is up or on its way. */
  isTyping?: boolean;
}

const positive = (value: Animated.AnimatedSubtraction<number>) =>
  value.interpolate({ inputRange: [0, 1], outputRange: [0, 1], extrapolateLeft: 'clamp' });

/**
 * How far an open panel reaches up. It takes the keyboard's place behind its back, and leaves its own only when the
 * keyboard covers it, so that one follows the other without a gap.
 */
function usePanelRise(panelHeight: number, isTyping: boolean, bottom: number) {
  const [rise] = useState(() => new Animated.Value(0));
  const isKeyboardUp = useKeyboardShown();
  const awaitsKeyboard = isTyping && !isKeyboardUp;
  useEffect(() => {
    const keyboard = KeyboardController.state().height - bottom;
    if (panelHeight && keyboard > 0) rise.setValue(Math.min(keyboard, panelHeight));
    const delay = awaitsKeyboard ? LONGEST_WAIT : 0;
    const way = Animated.timing(rise, { toValue: panelHeight, duration: DURATION, delay, useNativeDriver: true });
    way.start();
    return () => way.stop();
  }, [rise, panelHeight, awaitsKeyboard, bottom]);
  return rise;
}

const Lift = createContext<Animated.AnimatedAddition<number> | undefined>(undefined);

/** Rises with the keyboard, or with a panel that takes its place, as far as they reach above the phone's lower edge. */
export function KeyboardTrackingView({ panelHeight = 0, isTyping = false, style, ...rest }: KeyboardTrackingViewProps) {
  const { bottom } = useSafeAreaInsets();
  const { height, progress } = useKeyboardAnimation();
  const panel = usePanelRise(panelHeight, isTyping, bottom);
  // The library gives the keyboard's height as a negative number.
  const keyboard = Animated.multiply(Animated.add(height, Animated.multiply(progress, bottom)), -1);
  const lift = Animated.add(panel, positive(Animated.subtract(keyboard, panel)));
  return (
    <Lift value={lift}>
      <Animated.View {...rest} style={[style, { transform: [{ translateY: Animated.multiply(lift, -1) }] }]} />
    </Lift>
  );
}

/** Part of the view above that has free room below it: it stays where it is until that is used up. */
export function StayingView({ freeHeight, style, ...rest }: ViewProps & { freeHeight: number }) {
  const lift = use(Lift);
  const translateY = lift?.interpolate({
    inputRange: [0, Math.max(1, freeHeight)],
    outputRange: [0, Math.max(0, freeHeight)],
    extrapolate: 'clamp',
  });
  return <Animated.View {...rest} style={[style, translateY && { transform: [{ translateY }] }]} />;
}
