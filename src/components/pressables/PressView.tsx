import { type GestureResponderEvent, View } from 'react-native';
import { lightHaptic } from '#/platform/device/haptics';
import { dismissKeyboard } from '#/platform/device/keyboard';
import { Touchable, type TouchableProps } from '#/platform/views/Touchable';
import { scaleStyle } from '#/theme';
import { useDebounced, usePressRules } from './pressRules';

export interface PressViewProps extends Omit<TouchableProps, 'feedback' | 'keepsFocus'> {
  /** Presses that follow one another within this many ms count as one. */
  debounceTime?: number;
  hideKeyboard?: boolean;
  /** Alias of `disabled`. */
  disable?: boolean;
  /** Feedback for a press: the content bounces, or is dimmed with `false`. */
  bounce?: boolean;
  vibrate?: boolean;
  /** For buttons that pay, order or start a broadcast: ignores presses right after the screen or dialog has opened. */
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
  vibrate = false,
  noEarlyPress = false,
  isBack = false,
  ...rest
}: PressViewProps) {
  const { isTooEarly, press } = usePressRules({
    onPress,
    onAccepted: () => hideKeyboard && dismissKeyboard(),
    debounceTime,
    noEarlyPress,
    isBack,
    isDisabled: disable,
  });
  const release = useDebounced((event: GestureResponderEvent) => {
    if (vibrate) lightHaptic();
    requestAnimationFrame(() => onPressOut?.(event));
  }, debounceTime);

  if (disable) return <View accessibilityRole="button" aria-disabled {...rest} style={[styles.disabled, rest.style]} />;
  return (
    <Touchable
      accessibilityRole="button"
      feedback={bounce ? 'bounce' : 'dim'}
      keepsFocus={!hideKeyboard}
      {...rest}
      disabled={isTooEarly}
      onPress={press}
      onPressOut={release}
    />
  );
}

const styles = scaleStyle({ disabled: { userSelect: 'none' } });
