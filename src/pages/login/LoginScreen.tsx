import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import logo from '#/assets/pictures/logo.svg';
import { HeaderBarButton, Image, PressView, Toast, useLocked } from '#/components';
import { SharedLogin } from '#/features/account';
import { useStackNavigation } from '#/navigation';
import type { OutsideAccountRecord } from '#/net/contract/account';
import type { ApiEnvelope } from '#/net/contract/call';
import { authLogin, postSignInPassword, postSignInVerifyCode } from '#/net/endpoints/account';
import { tellFailure } from '#/net/RequestError';
import { moderateScale, themeMap, windowHeight } from '#/theme';
import { emitEvent } from '#/utils/appEvents';
import { useTopToast } from '#/utils/hooks/useTopToast';
import { AgreementLine } from './components/AgreementLine';
import { ContactField } from './components/ContactField';
import { ContactTabs, type Tab } from './components/ContactTabs';
import { Field } from './components/Field';
import { FormButton, FormPage } from './components/FormPage';
import { PasswordField } from './components/PasswordField';
import { VerifyCodeField } from './components/VerifyCodeField';
import { signInWith } from './signInWith';
import { useContactForm } from './useContactForm';
import { SIGN_IN, useVerifyCode } from './useVerifyCode';

const tabs: Tab[] = [
  { label: '賬號', icon: 'person' },
  { label: '郵箱', icon: 'envelope' },
];

export default function LoginScreen() {
  const navigation = useStackNavigation();
  const openToastShow = useTopToast();
  const form = useContactForm();
  const verify = useVerifyCode(form, { operation: SIGN_IN, showFailure: openToastShow });
  const [isByCode, setIsByCode] = useState(false);
  const [passwordVisible, setPasswordVisible] = useState(false);

  const takesAnyAccount = !form.isEmail && !isByCode;
  const accountPrompt = takesAnyAccount ? '請輸入賬號' : form.contactPrompt;

  async function finishSignIn(request: Promise<ApiEnvelope & { Token?: string }>, showRefusal: (text: string) => void) {
    try {
      await signInWith(request);
      // The addresses of the TV channels differ for each user.
      emitEvent('updateTVList');
      navigation.goBack();
    } catch (failure) {
      tellFailure(failure, undefined, showRefusal);
    }
  }

  const signIn = useLocked(async () => {
    const { account, contact, verifyCode, password } = form;
    const request = isByCode
      ? postSignInVerifyCode({
          body: { ...contact, VerifyCode: verifyCode, Operation: SIGN_IN },
          showError: false,
        })
      : postSignInPassword({ body: { UserName: account, Password: password }, showError: false });
    await finishSignIn(request, openToastShow);
  });

  const sharedLogin = (account: OutsideAccountRecord) =>
    finishSignIn(authLogin({ body: account, showError: false }), Toast.showWarn);

  function handleSubmit() {
    if (!form.account) return openToastShow(accountPrompt);
    if (isByCode && !form.verifyCode) return openToastShow('請輸入驗證碼');
    if (!isByCode && !form.password) return openToastShow('請輸入登錄密碼');
    // Hides itself after five seconds. Another press then shows it again, though `signIn` is still locked.
    Toast.showLoading();
    void signIn();
  }

  function handleClickChangeType() {
    form.clear(isByCode ? 'verifyCode' : 'password');
    setIsByCode(!isByCode);
  }

  return (
    <FormPage
      verify={verify}
      headerObj={{
        leftComponent: (
          <HeaderBarButton text="跳過" style={styles.skip} textStyle={styles.skipText} onPress={navigation.goBack} />
        ),
        rightComponent: <HeaderBarButton text="註冊" onPress={() => navigation.push('authSign')} />,
      }}
    >
      <Image src={logo} resizeMode="contain" style={styles.logo} />
      <ContactTabs form={form} tabs={tabs} />
      {takesAnyAccount ? (
        <Field placeholder={accountPrompt} autoComplete="username" {...form.bind('account')} />
      ) : (
        <ContactField form={form} />
      )}
      {isByCode ? (
        <VerifyCodeField form={form} verify={verify} />
      ) : (
        <PasswordField
          placeholder="請輸入密碼"
          autoComplete="current-password"
          passwordVisible={passwordVisible}
          handleClickEyes={() => setPasswordVisible(!passwordVisible)}
          onSubmitEditing={handleSubmit}
          {...form.bind('password')}
        />
      )}
      <FormButton text="登錄" onPress={handleSubmit} />
      <View style={styles.links}>
        {/* The key makes it a new button, which the second tap of a double tap does not press. */}
        <Link key={String(isByCode)} text={isByCode ? '密碼登錄' : '驗證碼登錄'} onPress={handleClickChangeType} />
        <Link text="忘記密碼?" onPress={() => navigation.push('forgetPassword')} />
      </View>
      <View style={styles.foot}>
        <SharedLogin onClickLoginCallback={() => Toast.showLoading()} onAuthLogin={sharedLogin} />
        <AgreementLine action="登錄" />
      </View>
    </FormPage>
  );
}

const Link = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <PressView hitSlop={8} onPress={onPress}>
    <Text style={styles.link}>{text}</Text>
  </PressView>
);

const styles = StyleSheet.create({
  skip: { borderColor: '#cccccc' },
  skipText: { color: '#cccccc' },
  logo: {
    alignSelf: 'center',
    width: moderateScale(180),
    height: moderateScale(50),
    marginTop: windowHeight * 0.02,
    marginBottom: windowHeight * 0.05,
  },
  foot: { marginTop: 'auto' },
  links: { flexDirection: 'row', justifyContent: 'space-between', marginTop: moderateScale(16) },
  link: { fontSize: moderateScale(13), color: themeMap.$BlackL },
});
