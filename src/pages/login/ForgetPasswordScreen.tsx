import { Toast, useLocked } from '#/components';
import { useStackNavigation } from '#/navigation';
import { attempt } from '#/net/attempt';
import { postForgetPassword, postSignInPassword } from '#/net/endpoints/account';
import { withLookup } from '#/net/withLookup';
import { useTopToast } from '#/utils/hooks/useTopToast';
import { FormButton, FormPage } from './components/FormPage';
import { faultOf, NewPasswordFields } from './components/NewPasswordFields';
import { useContactForm } from './useContactForm';
import { NEW_PASSWORD, useVerifyCode } from './useVerifyCode';

export default function ForgetPasswordScreen() {
  const navigation = useStackNavigation();
  const openToastShow = useTopToast();
  const form = useContactForm();
  const verify = useVerifyCode(form, { operation: NEW_PASSWORD, showFailure: openToastShow });

  const savePassword = useLocked(async () => {
    const { account, verifyCode, password, contact } = form;
    const body = { VerifyCode: verifyCode, Password: password, Operation: NEW_PASSWORD, ...contact } as const;
    const save = () => postForgetPassword({ body });
    const trySignIn = () => postSignInPassword({ body: { UserName: account, Password: password }, showError: false });
    const done = await Toast.showLoadingWhile(() => attempt(() => withLookup(save, trySignIn), '修改失敗，請稍後再試'));
    if (!done) return;
    Toast.showSuccess('修改成功');
    navigation.goBack();
  });

  function handleSubmit() {
    const fault = faultOf(form);
    if (fault) return openToastShow(fault);
    void savePassword();
  }

  return (
    <FormPage verify={verify}>
      <NewPasswordFields form={form} verify={verify} placeholders={['請輸入新密碼', '請確認新密碼']} />
      <FormButton text="確認" onPress={handleSubmit} />
    </FormPage>
  );
}
