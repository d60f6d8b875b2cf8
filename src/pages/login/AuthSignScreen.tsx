import { HeaderBarButton, Toast } from '#/components';
import type { ApiEnvelope } from '#/net/contract/call';
import { postSignUp } from '#/net/endpoints/account';
import { dealWithReturnCode, failureText, isSuccess, serviceMessage } from '#/net/returnCodes';
import { reduxLogin } from '#/store/slices/authReducer';
import { useAppDispatch } from '#/store/store';
import { useStackNavigation } from '#/utils/navigation';
import { useLocked } from '#/utils/hooks/useLocked';
import { useTopToast } from '#/utils/hooks/useTopToast';
import { AgreementLine } from './components/AgreementLine';
import { FormButton, FormPage } from './components/FormPage';
import { complaintAbout, NewPasswordFields } from './components/NewPasswordFields';
import { useContactForm } from './useContactForm';
import { useVerifyCode } from './useVerifyCode';

export default function AuthSignScreen() {
  const navigation = useStackNavigation();
  const dispatch = useAppDispatch();
  const openToastShow = useTopToast();
  const form = useContactForm();
  const verify = useVerifyCode(form, { operation: 1, showFailure: Toast.showError });

  const handleSubmit = useLocked(async () => {
    const complaint = complaintAbout(form);
    if (complaint) return openToastShow(complaint);
    Toast.showLoading();
    const { verifyCode, password, areaCode, contact } = form;
    const User = {
      VerifyCode: verifyCode,
      Password: password,
      ...(areaCode && { MobileRegion: areaCode }),
      ...contact,
    };
    try {
      const answer = await postSignUp({ body: { User } });
      if (isSuccess(answer)) {
        await dispatch(reduxLogin({ Token: answer.Token }));
        Toast.hideLoading();
      } else {
        openToastShow(dealWithReturnCode(answer.Code));
      }
      // A late answer may find another screen in front.
      if (navigation.isFocused()) navigation.navigate('home');
    } catch (failure) {
      Toast.hideLoading();
      const message = serviceMessage(failure as ApiEnvelope);
      if (message) Toast.showInfo(message);
      else openToastShow(failureText(failure));
    }
  });

  return (
    <FormPage
      verify={verify}
      title="註冊"
      headerObj={{
        rightComponent: <HeaderBarButton text="登錄" onPress={navigation.goBack} />,
      }}
    >
      <NewPasswordFields form={form} verify={verify} passwordText="登錄密碼" confirmationText="確認密碼" />
      <FormButton text="註冊" onPress={handleSubmit} />
      <AgreementLine action="註冊" />
    </FormPage>
  );
}
