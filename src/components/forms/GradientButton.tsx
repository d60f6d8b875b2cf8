import { type StyleProp, Text, type TextStyle, type ViewStyle } from 'react-native';
import type { GradientProps } from '#/platform/views/Gradient';
import { scaleStyle, themeMap } from '#/theme';
import { Loading } from '../overlays/Loading';
import { LinearGradient } from '../pressables/LinearGradient';
import { PressView, type PressViewProps } from '../pressables/PressView';

const OUTLINE_COLOR = '#fb3c21';

interface GradientButtonProps extends Pick<GradientProps, 'start' | 'end'>, Pick<PressViewProps, 'noEarlyPress'> {
  title?: string;
  /** A disabled button is dimmed only if it is solid. */
  type?: 'Solid' | 'Outline';
  disable?: boolean;
  /** Shows a spinner and disables the button. */
  loading?: boolean;
  colors?: GradientProps['colors'];
  style?: StyleProp<ViewStyle>;
  /** Style of the pressable around a solid button's gradient; an outlined button has only `style`. */
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  onPress?: () => void;
}

export function GradientButton({
  title = '按鈕',
  type = 'Solid',
  disable = false,
  loading = false,
  colors = ['#FF6134', '#FA331D'],
  start,
  end,
  style,
  containerStyle,
  textStyle,
  ...rest
}: GradientButtonProps) {
  const isInactive = disable || loading;
  // Without a label, Android goes on calling a button "busy" after its work has ended.
  const press = { accessibilityLabel: title, ...rest, disable: isInactive, 'aria-busy': loading };
  const color = type === 'Solid' ? themeMap.$White : OUTLINE_COLOR;
  const content = (
    <>
      {loading && <Loading color={color} style={styles.spinner} />}
      <Text style={[styles.title, { color }, textStyle]}>{title}</Text>
    </>
  );
  if (type === 'Outline') {
    return (
      <PressView {...press} style={[styles.outline, style]}>
        {content}
      </PressView>
    );
  }
  return (
    <PressView {...press} style={[isInactive && styles.inactive, containerStyle]}>
      <LinearGradient start={start} end={end} colors={colors} style={[styles.solid, style]}>
        {content}
      </LinearGradient>
    </PressView>
  );
}

const centered = { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' } as const;

const styles = scaleStyle({
  solid: { ...centered, width: 690, height: 100, borderRadius: 49 },
  outline: { ...centered, width: 320, height: 88, borderRadius: 44, borderWidth: 3, borderColor: OUTLINE_COLOR },
  inactive: { opacity: 0.3 },
  spinner: { marginRight: 12 },
  title: { fontSize: 32, fontWeight: '700' },
});
