import { useState } from 'react';
import { Platform, Text } from 'react-native';
import { Icon, PressView } from '#/components';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { FormRow, type FormRowProps, rowText } from './FormRow';

/** A form row for a security password, with a button that reveals it. */
export function ItemInput({ title, ...input }: FormRowProps & { title: string }) {
  const [isRevealed, setIsRevealed] = useState(false);
  return (
    <FormRow
      accessibilityLabel={title}
      keyboardType="number-pad"
      // Chrome ignores "off" in password fields, and would fill in the login password.
      autoComplete={Platform.OS === 'web' ? 'new-password' : 'off'}
      autoCapitalize="none"
      autoCorrect={false}
      {...input}
      secureTextEntry={!isRevealed}
      left={
        <Text style={styles.title}>
          <Text style={styles.star}>* </Text>
          {title}
        </Text>
      }
      right={
        <PressView
          accessibilityLabel={`${isRevealed ? '隱藏' : '顯示'}${title}`}
          hideKeyboard={false}
          hitSlop={12}
          onPress={() => setIsRevealed(!isRevealed)}
        >
          <Icon name={isRevealed ? 'eye' : 'eye-closed'} size={scalePx(40)} color={themeMap.$BlackL} />
        </PressView>
      }
    />
  );
}

const styles = scaleStyle({
  title: { minWidth: 160, ...rowText, color: '$BlackS' },
  star: { color: '$Primary' },
});
