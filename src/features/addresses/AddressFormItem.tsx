import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { FittingText } from '#/platform/views/FittingText';
import { scaleStyle } from '#/theme';

interface AddressFormItemProps {
  label: string;
  isLast?: boolean;
  children: ReactNode;
}

/** A row of an address form; the red star marks a required field. */
export const AddressFormItem = ({ label, isLast, children }: AddressFormItemProps) => (
  <View style={[styles.row, !isLast && styles.line]}>
    <FittingText style={styles.label}>
      <Text style={styles.star}>* </Text>
      {label}
    </FittingText>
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
  // Aligns the label with the first line of a multiline field.
  label: { width: 180, fontSize: 28, lineHeight: 110, color: '$BlackS' },
  star: { color: '$Primary' },
  content: { flex: 1 },
});
