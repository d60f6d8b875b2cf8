import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TextInput } from '#/components';
import { scaleStyle, themeMap } from '#/theme';

export interface FormRowProps extends ComponentProps<typeof TextInput> {
  left?: ReactNode;
  right?: ReactNode;
}

/** A white form row: a text field with optional content on both sides. */
export const FormRow = ({ left, right, ...input }: FormRowProps) => (
  <View style={styles.row}>
    {left}
    <TextInput
      accessibilityLabel={input.placeholder}
      placeholderTextColor={themeMap.$BlackL}
      {...input}
      style={styles.field}
    />
    {right}
  </View>
);

/** The style of texts beside the field, which has the same font size. */
export const rowText = { fontSize: 28, lineHeight: 34 };

const styles = scaleStyle({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 20,
    minHeight: 108,
    paddingHorizontal: 30,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '$Divider',
    backgroundColor: '$White',
  },
  field: { flex: 1, height: 100, fontSize: rowText.fontSize },
});
