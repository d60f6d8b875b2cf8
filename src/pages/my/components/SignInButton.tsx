import { StyleSheet } from 'react-native';
import noLogin from '#/assets/pictures/noLogin.svg';
import { Image, PressView } from '#/components';
import { useStackNavigation } from '#/navigation';
import { moderateScale, scalePx } from '#/theme';

export function SignInButton() {
  const navigation = useStackNavigation();
  return (
    <PressView accessibilityLabel="登錄" style={styles.button} onPress={() => navigation.navigate('Login')}>
      <Image src={noLogin} style={styles.picture} />
    </PressView>
  );
}

const styles = StyleSheet.create({
  button: { alignSelf: 'center', marginBottom: scalePx(40) },
  picture: { width: moderateScale(94), height: moderateScale(94) },
});
