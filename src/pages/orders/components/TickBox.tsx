import { Text } from 'react-native';
import { Icon, PressView, type PressViewProps } from '#/components';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { orderIcons } from '../order/icons';

interface TickBoxProps extends Pick<PressViewProps, 'style' | 'accessibilityLabel'> {
  checked: boolean;
  /** The text beside the checkbox; also its accessibility label. */
  label?: string;
  onPress: () => void;
}

export const TickBox = ({ checked, label, style, ...press }: TickBoxProps) => (
  <PressView accessibilityRole="checkbox" aria-checked={checked} {...press} style={[styles.box, style]}>
    <Icon
      name={checked ? orderIcons.done : 'radio-button-unchecked'}
      size={scalePx(44)}
      color={checked ? themeMap.$Primary : themeMap.$BlackXL}
    />
    {label && <Text style={styles.label}>{label}</Text>}
  </PressView>
);

const styles = scaleStyle({
  box: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  label: { fontSize: 28, color: '$BlackS' },
});
