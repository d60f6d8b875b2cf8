import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { TextInput } from '#/components';
import { scaleStyle } from '#/theme';

interface AmountInputProps {
  sign: string;
  amount: string;
  onChange: (amount: string) => void;
  /** Content to the right of the field. */
  children?: ReactNode;
}

export const AmountInput = ({ sign, amount, onChange, children }: AmountInputProps) => (
  <View style={styles.row}>
    <Text style={styles.sign}>{sign}</Text>
    <TextInput
      accessibilityLabel="提現金額"
      placeholder="0.00"
      keyboardType="decimal-pad"
      maxLength={16}
      value={amount}
      style={styles.field}
      onChangeText={onChange}
    />
    {children}
  </View>
);

const styles = scaleStyle({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '$Divider',
  },
  sign: { fontSize: 44, fontWeight: 'bold', color: '$BlackS' },
  field: { flex: 1, height: 100, fontSize: 52, fontWeight: 'bold' },
});
