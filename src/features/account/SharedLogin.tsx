import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import apple from '#/assets/sign-in/apple.svg';
import google from '#/assets/sign-in/google.svg';
import { Image, PressView, Toast } from '#/components';
import { buildConfig } from '#/config/buildConfig';
import type { OutsideAccountRecord } from '#/net/contract/account';
import { device } from '#/platform/device/device';
import { reportError } from '#/platform/reportError';
import { signInWithApple } from '#/platform/vendors/appleSignIn';
import { googleSignIn } from '#/platform/vendors/googleSignIn';
import { moderateScale } from '#/theme';
import { readClaims } from './jwt';

googleSignIn.configure({ webClientId: buildConfig.GOOGLE_WEB_CLIENT_ID });

const AUTH_TYPES = { google: 1, apple: 4 };

interface SharedLoginProps {
  /** Called when a button is pressed, before the provider's sign-in opens. */
  onClickLoginCallback: () => void;
  onAuthLogin: (account: OutsideAccountRecord) => void;
}

/** Buttons to sign in with Google or Apple. */
export function SharedLogin({ onClickLoginCallback, onAuthLogin }: SharedLoginProps) {
  const [playServicesAvailable, setPlayServicesAvailable] = useState(false);

  useEffect(() => {
    googleSignIn.hasPlayServices().then(setPlayServicesAvailable, reportError);
  }, []);

  async function onGoogleButtonPress() {
    if (!playServicesAvailable) return Toast.showInfo('您的設備不支持Google賬號登錄');
    const user = await googleSignIn.signIn();
    if (!user) return;
    onAuthLogin({
      AuthType: AUTH_TYPES.google,
      UserName: user.displayName ?? '',
      Email: user.email,
      ClientId: user.uid,
      HeadUrl: user.photoURL,
      IdentityToken: user.identityToken,
    });
  }

  async function onAppleButtonPress() {
    const { isAuthorized, identityToken } = await signInWithApple();
    if (!isAuthorized) return Toast.showInfo('登錄出錯');
    const { email, sub } = readClaims<{ email?: string; sub: string }>(identityToken);
    onAuthLogin({
      AuthType: AUTH_TYPES.apple,
      UserName: '',
      Email: email,
      ClientId: sub,
      HeadUrl: '',
      IdentityToken: identityToken,
    });
  }

  function loginMethod(signIn: () => Promise<unknown>) {
    onClickLoginCallback();
    // No message, since Apple's sign-in also rejects when the user cancels.
    signIn().catch(reportError);
  }

  return (
    <View style={styles.block}>
      <View style={styles.divider}>
        <View style={styles.line} />
        <Text style={styles.or}>OR</Text>
        <View style={styles.line} />
      </View>
      <View style={styles.buttons}>
        {device.os === 'ios' && (
          <PressView accessibilityLabel="Apple" onPress={() => loginMethod(onAppleButtonPress)}>
            <Image src={apple} style={styles.button} />
          </PressView>
        )}
        <PressView accessibilityLabel="Google" onPress={() => loginMethod(onGoogleButtonPress)}>
          <Image src={google} style={styles.button} />
        </PressView>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: moderateScale(18), marginTop: moderateScale(28) },
  divider: { flexDirection: 'row', alignItems: 'center', gap: moderateScale(14) },
  line: { flex: 1, height: StyleSheet.hairlineWidth, backgroundColor: '#dddddd' },
  or: { fontSize: moderateScale(12), color: '#b8b8b8' },
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: moderateScale(24) },
  button: { width: moderateScale(44), height: moderateScale(44) },
});
