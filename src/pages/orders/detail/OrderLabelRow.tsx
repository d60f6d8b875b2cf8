import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { scaleStyle, themeMap } from '#/utils/theme';

interface OrderLabelRowProps {
  label: string;
  value: string;
  color?: string;
  /** For the figure that the others lead to. */
  isLarge?: boolean;
  /** Stands behind the value. */
  children?: ReactNode;
}

export const OrderLabelRow = ({ label, value, color = themeMap.$BlackS, isLarge, children }: OrderLabelRowProps) => (
  <View style={styles.row}>
    <Text style={styles.label}>{label}</Text>
    <Text style={[styles.value, isLarge && styles.large, { color }]}>{value}</Text>
    {children}
  </View>
);

const styles = scaleStyle({
  row: { minHeight: 56, flexDirection: 'row', alignItems: 'center' },
  label: { fontSize: 26, color: '$BlackM' },
  value: { flex: 1, textAlign: 'right', fontSize: 26 },
  large: { fontSize: 34, fontWeight: '$Medium' },
});
