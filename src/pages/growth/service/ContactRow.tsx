import { Text, View } from 'react-native';
import type { IconDrawing } from '#/assets/drawing';
import { Icon, type IconProps, LinearGradientItem, PressView } from '#/components';
import { scalePx, scaleStyle, themeMap } from '#/theme';

interface ContactRowProps {
  logo: IconDrawing;
  color: string;
  text: string;
  /** The icon of the button's action. */
  sign: IconProps['name'];
  onPress: () => void;
}

export const ContactRow = ({ logo, color, text, sign, onPress }: ContactRowProps) => (
  <PressView onPress={onPress}>
    <LinearGradientItem style={styles.row}>
      <View style={[styles.logo, { backgroundColor: color }]}>
        <Icon name={logo} size={scalePx(52)} color={themeMap.$White} />
      </View>
      <Text style={styles.text}>{text}</Text>
      <Icon name={sign} size={scalePx(40)} color={themeMap.$BlackM} />
    </LinearGradientItem>
  </PressView>
);

const styles = scaleStyle({
  row: { minHeight: 144, flexDirection: 'row', alignItems: 'center', gap: 24, padding: 28 },
  logo: { width: 88, height: 88, alignItems: 'center', justifyContent: 'center', borderRadius: 44 },
  text: { flex: 1, fontSize: 30, lineHeight: 42, color: '$BlackS' },
});
