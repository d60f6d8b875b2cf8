import { type StyleProp, Text, type TextStyle } from 'react-native';
import type { GradientProps } from '#/platform/views/Gradient';
import { scaleStyle, themeMap } from '#/theme';
import { Loading } from '../overlays/Loading';
import { LinearGradient } from './LinearGradient';
import { PressView, type PressViewProps } from './PressView';

export const Solid = 'Solid';
export const Outline = 'Outline';

export interface ButtonProps extends Omit<PressViewProps, 'children'> {
  type?: typeof Solid | typeof Outline;
  title?: string;
  isGradient?: boolean;
  gradientColor?: GradientProps['colors'];
  /** Shows a spinner and disables the button. */
  loading?: boolean;
  textStyle?: StyleProp<TextStyle>;
}

export function Button({
  type = Solid,
  title = '',
  isGradient = false,
  gradientColor,
  disable = false,
  loading = false,
  style,
  textStyle,
  ...rest
}: ButtonProps) {
  const isDisabled = disable || loading;
  const look = looks[type];
  const titleStyle = [styles.title, { color: look.color }, textStyle];
  const content = (
    <>
      {loading && <Loading color={look.color} style={styles.spinner} />}
      <Text style={titleStyle}>{title}</Text>
    </>
  );
  // Without a label, Android goes on calling a button "busy" after its work has ended.
  const press = { accessibilityLabel: title, ...rest, disable: isDisabled, 'aria-busy': loading };

  if (!isGradient) {
    return (
      <PressView {...press} style={[styles.base, look.box, isDisabled && styles.disabled, style]}>
        {content}
      </PressView>
    );
  }
  return (
    <PressView {...press} style={isDisabled && styles.disabled}>
      <LinearGradient colors={gradientColor} style={[styles.base, style]}>
        {content}
      </LinearGradient>
    </PressView>
  );
}

const styles = scaleStyle({
  base: {
    height: 88,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    paddingHorizontal: 30,
  },
  solid: { backgroundColor: '$Primary' },
  outline: { borderWidth: 1, borderColor: '$Primary' },
  spinner: { marginRight: 12 },
  title: { flexShrink: 1, fontSize: 30, textAlign: 'center' },
  disabled: { opacity: 0.4 },
});

const looks = {
  [Solid]: { box: styles.solid, color: themeMap.$White },
  [Outline]: { box: styles.outline, color: themeMap.$Primary },
};
