import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { moderateScale, themeMap } from '#/theme';
import { TextInput, type TextInputProps } from './TextInput';

interface RequiredFieldProps extends Omit<TextInputProps, 'style'> {
  label: string;
  style?: StyleProp<ViewStyle>;
}

/** A text field below its label, with a red star that marks it as required. */
export const RequiredField = ({ label, style, ...input }: RequiredFieldProps) => (
  <View style={[styles.item, style]}>
    <Text numberOfLines={1} style={styles.label}>
      <Text style={styles.star}>* </Text>
      {label}
    </Text>
    <TextInput
      accessibilityLabel={label}
      placeholderTextColor="#A6A9B0"
      {...input}
      style={[styles.field, input.multiline && styles.tall]}
    />
  </View>
);

const styles = StyleSheet.create({
  item: { marginBottom: moderateScale(18) },
  label: { marginBottom: moderateScale(8), fontSize: moderateScale(14), color: themeMap.$BlackS },
  star: { color: themeMap.$Primary },
  field: {
    height: moderateScale(44),
    paddingHorizontal: moderateScale(12),
    borderRadius: moderateScale(8),
    fontSize: moderateScale(14),
    backgroundColor: '#F4F5F7',
  },
  tall: {
    height: moderateScale(150),
    paddingVertical: moderateScale(12),
    lineHeight: moderateScale(20),
    textAlignVertical: 'top',
  },
});
