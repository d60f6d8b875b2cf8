import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { scaleStyle } from '#/theme';

/** A row with a label on the left and a value on the right. */
export const Row = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={styles.row}>
    <Text style={styles.label}>{label}</Text>
    {typeof children === 'string' ? <Text style={styles.value}>{children}</Text> : children}
  </View>
);

const styles = scaleStyle({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 24 },
  label: { fontSize: 28, color: '$BlackS' },
  value: { flexShrink: 1, fontSize: 26, textAlign: 'right', color: '$BlackM' },
});
