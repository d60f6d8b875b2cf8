import { useEffect, useState } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { useIsScreenInFront } from '#/navigation';
import { lightHaptic } from '#/platform/device/haptics';
import { dismissKeyboard } from '#/platform/device/keyboard';
import { Touchable, type TouchableProps } from '#/platform/views/Touchable';
import { useDebounced, usePressRules } from './pressRules';

export interface PressViewProps extends Omit<TouchableProps, 'feedback' | 'keepsFocus'> {
  feedback?: TouchableProps['feedback'];
  /** Presses that follow one another within this many ms count as one; `onPress` and `onPressOut` wait for them. */
  debounceTime?: number;
  hideKeyboard?: boolean;
  /** Alias of `disabled`. */
  disable?: boolean;
  /** Feedback for a press, unless `feedback` is set: the content bounces, or is dimmed with `false`. */
  bounce?: boolean;
  /** Gives a light vibration on release. */
  vibrate?: boolean;
  /** For buttons that pay, order or start a broadcast: ignores presses right after a screen or dialog has opened. */
  noEarlyPress?: boolean;
  /** For back buttons: a second tap that follows at once goes back once more, but presses nothing else. */
  isBack?: boolean;
}

export function PressView({
  onPress,
  onPressOut,
  debounceTime = 100,
  hideKeyboard = true,
  disabled,
  disable = !!disabled,
  bounce = true,
  feedback = bounce ? 'bounce' : 'dim',
  vibrate = false,
  noEarlyPress = false,
  isBack = false,
  ...rest
}: PressViewProps) {
  const press = usePressRules({
    onPress,
    onAccepted: () => hideKeyboard && dismissKeyboard(),
    debounceTime,
    isBack,
    isDisabled: disable,
  });
  const release = useDebounced((event: GestureResponderEvent) => {
    if (vibrate) lightHaptic();
    requestAnimationFrame(() => onPressOut?.(event));
  }, debounceTime);

  const Pressed = noEarlyPress ? LateTouchable : Touchable;
  return (
    <Pressed
      accessibilityRole="button"
      feedback={feedback}
      keepsFocus={!hideKeyboard}
      {...rest}
      disabled={disable}
      onPress={press}
      onPressOut={release}
    />
  );
}

/** Time in ms for which a `noEarlyPress` button is disabled after it has appeared or its screen has come to the front. */
const FIRST_MOMENTS = 500;

function LateTouchable(props: TouchableProps) {
  const isInFront = useIsScreenInFront();
  const [isTooEarly, setTooEarly] = useState(true);
  useEffect(() => {
    if (!isInFront) return;
    const timer = setTimeout(() => setTooEarly(false), FIRST_MOMENTS);
    // Also runs when `Activity` hides the button, which keeps its state.
    return () => {
      clearTimeout(timer);
      setTooEarly(true);
    };
  }, [isInFront]);
  return <Touchable {...props} disabled={isTooEarly || props.disabled} />;
}
