import { type ReactNode, type RefObject, useRef, useState } from 'react';
import { Animated, Pressable, type PressableProps, type StyleProp, type View, type ViewStyle } from 'react-native';
import { lastPress } from './lastPress';
import { type Feedback, pressFeedback } from './pressFeedback';
import { withRoom } from './withRoom';

export interface TouchableProps extends Omit<PressableProps, 'style' | 'children'> {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** How the view responds visually while it is pressed. */
  feedback: Feedback;
  /** Keeps the focus in the active text field; needed only in browsers. */
  keepsFocus?: boolean;
  ref?: RefObject<View | null>;
}

const AnimatedPressable = Animated.createAnimatedComponent(Pressable);

export function Touchable({
  feedback,
  keepsFocus,
  style,
  onPress,
  onPressIn,
  onPressOut,
  ref,
  ...rest
}: TouchableProps) {
  const ownRef = useRef<View>(null);
  const button = ref ?? ownRef;
  const [pressure] = useState(() => new Animated.Value(0));
  const pressTo = (toValue: number) =>
    Animated.timing(pressure, { toValue, duration: 120, useNativeDriver: true }).start();
  const looks = pressFeedback(feedback, style, (...outputRange) =>
    pressure.interpolate({ inputRange: [0, 1], outputRange }),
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
