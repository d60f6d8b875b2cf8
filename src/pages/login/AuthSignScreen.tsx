import { StackActions } from '@react-navigation/native';
import { HeaderBarButton, Toast, useLocked } from '#/components';
import { navigationRef, useStackNavigation } from '#/navigation';
import { postSignInPassword, postSignUp } from '#/net/endpoints/account';
import { RequestError, tellFailure } from '#/net/RequestError';
import { withLookup } from '#/net/withLookup';
import { useTopToast } from '#/utils/hooks/useTopToast';
import { AgreementLine } from './components/AgreementLine';
import { FormButton, FormPage } from './components/FormPage';
import { faultOf, NewPasswordFields } from './components/NewPasswordFields';
import { signInWith } from './signInWith';
import { useContactForm } from './useContactForm';
import { SIGN_IN, useVerifyCode } from './useVerifyCode';

/** Returns to the screen that asked for the login, which may hold an unsent comment. */
function leaveLoginScreens() {
  const routes = navigationRef.getRootState()?.routes ?? [];
  const lastOther = routes.findLastIndex(({ name }) => !['Login', 'authSign'].includes(name));
  const loginScreenCount = routes.length - 1 - lastOther;
  // The user may have left the login screens before the answer came.
  if (loginScreenCount) navigationRef.dispatch(StackActions.pop(loginScreenCount));
}

export default function AuthSignScreen() {
  const navigation = useStackNavigation();
  const openToastShow = useTopToast();
  const form = useContactForm();
  const verify = useVerifyCode(form, { operation: SIGN_IN, showFailure: Toast.showError });

  const signUp = useLocked(async () => {
    const { account, verifyCode, password, areaCode, contact } = form;
    const User = {
      VerifyCode: verifyCode,
      Password: password,
      // Sent with an e-mail address, too, unlike the region for a verification code.
      ...(areaCode && { MobileRegion: areaCode }),
      ...contact,
    };
    const request = () => postSignUp({ body: { User }, showError: false });
    const trySignIn = () => postSignInPassword({ body: { UserName: account, Password: password }, showError: false });
    try {
      await signInWith(Toast.showLoadingWhile(() => withLookup(request, trySignIn)));
      leaveLoginScreens();
    } catch (failure) {
      // The service's own message is shown in the middle, the app's at the top.
      const hasMessage = failure instanceof RequestError && !!failure.body?.Msg;
      tellFailure(failure, undefined, hasMessage ? Toast.showInfo : openToastShow);
    }
  });

  function handleSubmit() {
    const fault = faultOf(form);
    if (fault) return openToastShow(fault);
    void signUp();
  }

  return (
    <FormPage
      verify={verify}
      headerObj={{ rightComponent: <HeaderBarButton text="登錄" onPress={navigation.goBack} /> }}
    >
      <NewPasswordFields form={form} verify={verify} placeholders={['登錄密碼', '確認密碼']} />
      <FormButton text="註冊" onPress={handleSubmit} />
      <AgreementLine action="註冊" />
    </FormPage>
  );
}
