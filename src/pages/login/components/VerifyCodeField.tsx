import { StyleSheet, Text } from 'react-native';
import { barText, PressView } from '#/components';
import { moderateScale, themeMap } from '#/theme';
import type { ContactForm } from '../useContactForm';
import type { VerifyCode } from '../useVerifyCode';
import { Field, fieldText } from './Field';

export const VerifyCodeField = ({ form, verify }: { form: ContactForm; verify: VerifyCode }) => (
  <Field
    placeholder="請輸入驗證碼"
    keyboardType="number-pad"
    autoComplete="one-time-code"
    {...form.bind('verifyCode')}
    right={
      <PressView hitSlop={12} onPress={verify.handleClickVerifyCode}>
        <Text {...barText} style={[styles.send, verify.isCounting && styles.counting]}>
          {verify.sendCodeText}
        </Text>
      </PressView>
    }
  />
);

const styles = StyleSheet.create({
  send: { ...fieldText, paddingLeft: moderateScale(12), color: themeMap.$Primary },
  counting: { color: '#cccccc' },
});
