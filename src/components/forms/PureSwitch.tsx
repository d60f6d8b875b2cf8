import { Animated, Pressable, type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native';
import { moderateScale, primaryColor } from '#/theme';
import { useTiming } from '#/utils/hooks/useTiming';

interface PureSwitchProps {
  value?: boolean;
  onValueChange?: (value: boolean) => void;
  accessibilityLabel: string;
  disabled?: boolean;
  /** Short text inside the switch, beside its knob. */
  activeText?: string;
  inActiveText?: string;
  /** Width of the switch as a multiple of its height. */
  switchWidthMultiplier?: number;
  containerStyle?: StyleProp<ViewStyle>;
}

const HEIGHT = 30;
const RIM = 2;
const KNOB = HEIGHT - 2 * RIM;

/** A controlled switch: it shows the given value, and a press only asks the owner to change it. */
export function PureSwitch({
  value = false,
  onValueChange,
  accessibilityLabel,
  disabled = false,
  activeText,
  inActiveText,
  switchWidthMultiplier = 2,
  containerStyle,
}: PureSwitchProps) {
  const progress = useTiming(Number(value), { duration: 150 });
  const width = HEIGHT * switchWidthMultiplier;
  const translateX = progress.interpolate({ inputRange: [0, 1], outputRange: [0, width - HEIGHT] });
  const text = value ? activeText : inActiveText;
  return (
    <Pressable
      role="switch"
      aria-checked={value}
      aria-label={accessibilityLabel}
      disabled={disabled}
      onPress={() => onValueChange?.(!value)}
      style={[styles.bar, { width }, containerStyle]}
    >
      <Animated.View style={[styles.active, { opacity: progress }]} />
      {text ? <Text style={[styles.text, value ? styles.leftOfKnob : styles.rightOfKnob]}>{text}</Text> : null}
      <Animated.View style={[styles.knob, { transform: [{ translateX }] }]} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  bar: { height: HEIGHT, justifyContent: 'center', borderRadius: HEIGHT / 2, backgroundColor: '#CDCDCD' },
  active: { ...StyleSheet.absoluteFill, borderRadius: HEIGHT / 2, backgroundColor: primaryColor },
  knob: { width: KNOB, height: KNOB, margin: RIM, borderRadius: KNOB / 2, backgroundColor: '#fff' },
  text: { position: 'absolute', fontSize: moderateScale(11), textAlign: 'center', color: '#fff' },
  leftOfKnob: { left: 2 * RIM, right: HEIGHT - RIM },
  rightOfKnob: { left: HEIGHT - RIM, right: 2 * RIM },
});
