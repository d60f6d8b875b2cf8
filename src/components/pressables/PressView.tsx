import { type GestureResponderEvent, View } from 'react-native';
import { lightHaptic } from '#/platform/device/haptics';
import { dismissKeyboard } from '#/platform/device/keyboard';
import { Touchable, type TouchableProps } from '#/platform/views/Touchable';
import { scaleStyle } from '#/theme';
import { useDebounced, usePressRules } from './pressRules';

export interface PressViewProps extends Omit<TouchableProps, 'feedback' | 'keepsFocus'> {
  /** Taps that follow one another faster than this many ms count as one. */
  debounceTime?: number;
  hideKeyboard?: boolean;
  /** The same as `disabled`. */
  disable?: boolean;
  /** False dims the content while it is pressed. */
  bounce?: boolean;
  vibrate?: boolean;
  /** For what pays, orders or goes on air: ignores presses in the first moments of its screen or dialog. */
  noEarlyPress?: boolean;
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
  ...rest
}: PressViewProps) {
  const { isTooEarly, press } = usePressRules({
    onPress,
    onAccepted: () => hideKeyboard && dismissKeyboard(),
    debounceTime,
    noEarlyPress,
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
