import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { Animated, Pressable, type PressableProps, type StyleProp, type View, type ViewStyle } from 'react-native';
import { lastPress } from './lastPress';
import { type Feedback, PRESS_DURATION, pressFeedback } from './pressFeedback';
import { withRoom } from './withRoom';

export interface TouchableProps extends Omit<PressableProps, 'style' | 'children'> {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** How the view responds visually while it is pressed. */
  feedback: Feedback;
  /** Keeps the focus in the active text field; needed only in browsers. */
  keepsFocus?: boolean;
  ref?: Ref<View>;
}

const AnimatedPressable = Animated.createAnimatedComponent(Pressable);

export function Touchable(props: TouchableProps) {
  const { feedback, keepsFocus, style, onPress, onPressIn, onPressOut, ref, ...rest } = props;
  // `lastPress` keeps this ref, since the one from outside may move on: a row of tabs gives it to the active tab.
  const button = useRef<View>(null);
  useImperativeHandle(ref, () => button.current!, []);
  const [pressure] = useState(() => new Animated.Value(0));
  const pressTo = (toValue: number) =>
    Animated.timing(pressure, { toValue, duration: PRESS_DURATION, useNativeDriver: true }).start();
  const looks = pressFeedback(feedback, style, (atRest, pressed) =>
    pressure.interpolate({ inputRange: [0, 1], outputRange: [atRest, pressed] }),
  );
  // Animated views are costly.
  const Base = feedback === 'none' ? Pressable : AnimatedPressable;
  return (
    <Base
      ref={button}
      {...rest}
      onPress={(event) => {
        lastPress.button = button;
        onPress?.(event);
      }}
      onPressIn={(event) => {
        pressTo(1);
        onPressIn?.(event);
      }}
      onPressOut={(event) => {
        pressTo(0);
        onPressOut?.(event);
      }}
      style={[withRoom(style), looks]}
    />
  );
}
