import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { FittingText } from '#/platform/views/FittingText';
import type { GradientProps } from '#/platform/views/Gradient';
import { withRoom } from '#/platform/views/withRoom';
import { scaleStyle, themeMap } from '#/theme';
import { LinearGradient } from './LinearGradient';
import { PressView, type PressViewProps } from './PressView';

interface LinearGradientButtonProps extends Pick<PressViewProps, 'noEarlyPress'> {
  text: string;
  onPress?: () => void;
  /** Disables the button; `isLinear` and the styles decide how a disabled button looks. */
  disable?: boolean;
  isLinear?: boolean;
  colors?: GradientProps['colors'];
  linearGradientProps?: Partial<GradientProps>;
  /** Style of the pressable outer box; `boxStyle` is that of the pill inside. */
  style?: StyleProp<ViewStyle>;
  boxStyle?: StyleProp<ViewStyle>;
  buttonTextStyle?: StyleProp<TextStyle>;
}

/** A small pill-shaped button with a vertical gradient. */
export function LinearGradientButton({
  text,
  disable = false,
  isLinear = true,
  colors = ['#F6C99E', themeMap.$Primary],
  linearGradientProps,
  style,
  boxStyle,
  buttonTextStyle,
  ...press
}: LinearGradientButtonProps) {
  const label = <FittingText style={[styles.label, buttonTextStyle]}>{text}</FittingText>;
  const pill = isLinear ? (
    <LinearGradient colors={colors} end={{ x: 0, y: 1 }} {...linearGradientProps} style={[styles.pill, boxStyle]}>
      {label}
    </LinearGradient>
  ) : (
    <View style={withRoom([styles.pill, boxStyle])}>{label}</View>
  );
  if (disable) return <View style={style}>{pill}</View>;
  return (
    <PressView {...press} style={style}>
      {pill}
    </PressView>
  );
}

const styles = scaleStyle({
  pill: {
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 28,
    borderRadius: 28,
    // On iOS, the gradient would not be clipped to the round corners without this.
    overflow: 'hidden',
  },
  label: { fontSize: 26, color: '$White' },
});
