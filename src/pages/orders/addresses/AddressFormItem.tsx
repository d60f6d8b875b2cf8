import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { scaleStyle } from '#/utils/theme';

/** A row of the address form; the red star says that it has to be filled in. */
export const AddressFormItem = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={styles.row}>
    <Text style={styles.label}>
      <Text style={styles.star}>*</Text>
      {label}
    </Text>
    <View style={styles.content}>{children}</View>
  </View>
);

const styles = scaleStyle({
  row: {
    flexDirection: 'row',
    paddingHorizontal: 30,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '$BlackXL',
    backgroundColor: '$White',
  },
  // Stands beside the first line of a tall field.
  label: { width: 180, fontSize: 28, lineHeight: 110, color: '$BlackS' },
  star: { color: '$Primary' },
  content: { flex: 1 },
});
