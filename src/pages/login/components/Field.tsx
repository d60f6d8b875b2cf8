import { type ComponentProps, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TextInput } from '#/components';
import { moderateScale, themeMap } from '#/theme';

export interface FieldProps extends ComponentProps<typeof TextInput> {
  left?: ReactNode;
  right?: ReactNode;
}

/** The style of the texts beside an input, which has the same font size. */
export const fieldText = { fontSize: moderateScale(15), lineHeight: moderateScale(18) };

export function Field({ left, right, placeholder, ...input }: FieldProps) {
  const [isFocused, setIsFocused] = useState(false);
  return (
    <View style={[styles.box, isFocused && styles.focused]}>
      {left}
      <TextInput
        accessibilityLabel={placeholder}
        placeholder={placeholder}
        placeholderTextColor="#A6A9B0"
        returnKeyType="done"
        autoCapitalize="none"
        autoCorrect={false}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        style={styles.input}
        {...input}
      />
      {right}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    height: moderateScale(48),
    marginBottom: moderateScale(14),
    paddingHorizontal: moderateScale(18),
    borderWidth: 1,
    borderColor: '#F4F5F7',
    borderRadius: moderateScale(24),
    backgroundColor: '#F4F5F7',
  },
  focused: { borderColor: themeMap.$Primary, backgroundColor: themeMap.$White },
  input: { flex: 1, height: '100%', fontSize: fieldText.fontSize },
});
