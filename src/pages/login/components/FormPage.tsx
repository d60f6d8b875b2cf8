import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { PageView, type PageViewProps, SubmitButton, VerifyModal } from '#/components';
import { dismissKeyboard } from '#/platform/device/keyboard';
import { KeyboardAwareScrollView } from '#/platform/views/keyboardViews';
import { moderateScale } from '#/theme';
import type { VerifyCode } from '../useVerifyCode';

interface FormPageProps extends Pick<PageViewProps, 'headerObj'> {
  verify: VerifyCode;
  children: ReactNode;
}

/** The page of a login form. Its slider captcha opens before a verification code is sent. */
export const FormPage = ({ headerObj, verify: { slider, onVerify }, children }: FormPageProps) => (
  <PageView isWhite headerObj={{ ...headerObj, containerStyle: { borderBottomWidth: 0 } }}>
    <KeyboardAwareScrollView
      keyboardShouldPersistTaps="handled"
      onScrollBeginDrag={dismissKeyboard}
      contentContainerStyle={styles.content}
    >
      {children}
    </KeyboardAwareScrollView>
    <VerifyModal ref={slider} onVerify={onVerify} />
  </PageView>
);

export const FormButton = (props: ComponentProps<typeof SubmitButton>) => (
  <SubmitButton {...props} boxStyle={styles.button} />
);

const styles = StyleSheet.create({
  button: { marginTop: moderateScale(12), marginBottom: 0, paddingHorizontal: 0 },
  content: {
    flexGrow: 1,
    paddingTop: moderateScale(20),
    paddingBottom: moderateScale(32),
    paddingHorizontal: moderateScale(28),
  },
});
