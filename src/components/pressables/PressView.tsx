import { type GestureResponderEvent, View } from 'react-native';
import { lightHaptic } from '#/platform/device/haptics';
import { dismissKeyboard } from '#/platform/device/keyboard';
import { Touchable, type TouchableProps } from '#/platform/views/Touchable';
import { scaleStyle } from '#/utils/theme';
import { useDebounced } from './useDebounced';

export interface PressViewProps extends Omit<TouchableProps, 'feedback' | 'keepsFocus' | 'onPressOut'> {
  onPressOut?: () => void;
  /** Taps that follow one another faster than this many ms count as one. */
  debounceTime?: number;
  hideKeyboard?: boolean;
  /** The same as `disabled`. */
  disable?: boolean;
  /** False dims the content while it is pressed. */
  bounce?: boolean;
  vibrate?: boolean;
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
  ...rest
}: PressViewProps) {
  const press = useDebounced((event: GestureResponderEvent) => {
    if (hideKeyboard) dismissKeyboard();
    requestAnimationFrame(() => onPress?.(event));
  }, debounceTime);
  const release = useDebounced(() => {
    if (vibrate) lightHaptic();
    requestAnimationFrame(() => onPressOut?.());
  }, debounceTime);

  if (disable) return <View accessibilityRole="button" aria-disabled {...rest} style={[styles.disabled, rest.style]} />;
  return (
    <Touchable
      accessibilityRole="button"
      feedback={bounce ? 'bounce' : 'dim'}
      keepsFocus={!hideKeyboard}
      {...rest}
      onPress={press}
      onPressOut={release}
    />
  );
}

const styles = scaleStyle({ disabled: { userSelect: 'none' } });
