import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { scalePx, scaleStyle } from '#/theme';

interface FormItemProps {
  label: ReactNode;
  /** Width of the label in design px. */
  labelWidth?: number;
  bottomLine?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A row of a form, with the label on its left and the field on its right. */
export const FormItem = ({ label, labelWidth = 215, bottomLine = true, style, children }: FormItemProps) => (
  <View style={[styles.item, style]}>
    <View style={[styles.row, bottomLine && styles.line]}>
      <View style={{ width: scalePx(labelWidth) }}>
        {typeof label === 'string' ? <Text style={styles.label}>{label}</Text> : label}
      </View>
      <View style={styles.content}>{children}</View>
    </View>
  </View>
);

const styles = scaleStyle({
  item: { width: '100%', flexDirection: 'row', backgroundColor: '$White' },
  row: { flex: 1, minHeight: 128, flexDirection: 'row', alignItems: 'center', marginHorizontal: 30 },
  line: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: '$BlackXL' },
  label: { fontSize: 30, color: '$BlackS' },
  content: { flex: 1 },
});
