import { type StyleProp, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import type { GradientProps } from '#/platform/views/Gradient';
import { scaleStyle, themeMap } from '#/theme';
import { LinearGradient } from './LinearGradient';
import { PressView, type PressViewProps } from './PressView';

interface LinearGradientButtonProps extends Pick<PressViewProps, 'noEarlyPress'> {
  text: string;
  onPress?: () => void;
  /** Takes no presses; `isLinear` and the styles tell how that looks. */
  disable?: boolean;
  isLinear?: boolean;
  colors?: GradientProps['colors'];
  linearGradientProps?: Partial<GradientProps>;
  /** The outer box, which takes the press; `boxStyle` is the pill in it. */
  style?: StyleProp<ViewStyle>;
  boxStyle?: StyleProp<ViewStyle>;
  buttonTextStyle?: StyleProp<TextStyle>;
}

/** A small pill that runs from top to bottom through its colours. */
export function LinearGradientButton({
  text,
  onPress,
  disable = false,
  isLinear = true,
  colors = ['#F6C99E', themeMap.$Primary],
  linearGradientProps,
  style,
  boxStyle,
  buttonTextStyle,
  noEarlyPress,
}: LinearGradientButtonProps) {
  const label = <Text style={[styles.label, buttonTextStyle]}>{text}</Text>;
  const pill = isLinear ? (
    <LinearGradient colors={colors} start={TOP} end={BOTTOM} {...linearGradientProps} style={[styles.pill, boxStyle]}>
      {label}
    </LinearGradient>
  ) : (
    <View style={[styles.pill, boxStyle]}>{label}</View>
  );
  if (disable) return <View style={style}>{pill}</View>;
  return (
    <PressView style={style} noEarlyPress={noEarlyPress} onPress={onPress}>
      {pill}
    </PressView>
  );
}

const TOP = { x: 0, y: 0 };
const BOTTOM = { x: 0, y: 1 };

const styles = scaleStyle({
  pill: {
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 28,
    borderRadius: 28,
    // iPhones would leave the gradient its corners.
    overflow: 'hidden',
  },
  label: { fontSize: 26, color: '$White' },
});
