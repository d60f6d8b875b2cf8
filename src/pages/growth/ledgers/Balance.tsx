import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { FittingText } from '#/platform/views/FittingText';
import { scaleStyle } from '#/theme';

interface BalanceProps {
  label: string;
  value: string | number;
  /** Content beside the figure. */
  children?: ReactNode;
}

/** The main figure of a page, such as the current balance, in large type. */
export const Balance = ({ label, value, children }: BalanceProps) => (
  <View style={styles.row}>
    <View style={styles.figures}>
      <Text style={styles.label}>{label}</Text>
      <FittingText style={styles.value}>{value}</FittingText>
    </View>
    {children}
  </View>
);

const styles = scaleStyle({
  row: { flexDirection: 'row', alignItems: 'center', gap: 24, paddingHorizontal: 48, paddingVertical: 32 },
  figures: { flex: 1, gap: 8 },
  label: { fontSize: 26, color: '$White' },
  value: { fontSize: 60, fontWeight: 'bold', color: '$White' },
});
