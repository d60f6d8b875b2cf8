import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { scaleStyle } from '#/theme';

interface AddressFormItemProps {
  label: string;
  isLast?: boolean;
  children: ReactNode;
}

/** A row of a form with an address; the red star says that it has to be filled in. */
export const AddressFormItem = ({ label, isLast, children }: AddressFormItemProps) => (
  <View style={[styles.row, !isLast && styles.line]}>
    <Text style={styles.label}>
      <Text style={styles.star}>* </Text>
      {label}
    </Text>
    <View style={styles.content}>{children}</View>
  </View>
);

const styles = scaleStyle({
  row: {
    flexDirection: 'row',
    paddingHorizontal: 30,
    backgroundColor: '$White',
  },
  line: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: '$BlackXL' },
  // Stands beside the first line of a tall field.
  label: { width: 180, fontSize: 28, lineHeight: 110, color: '$BlackS' },
  star: { color: '$Primary' },
  content: { flex: 1 },
});
