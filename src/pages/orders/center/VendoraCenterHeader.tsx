import { Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import noLogin from '#/assets/pictures/noLogin.svg';
import { Avatar, Icon, Image, ImageBackground, PressView } from '#/components';
import { useStackNavigation } from '#/navigation';
import { useIsLogin } from '#/store/logins';
import { useUserInfo } from '#/store/selectors';
import { moderateScale, scalePx, scaleStyle, themeMap } from '#/theme';
import background from './header.svg';

export function VendoraCenterHeader() {
  const navigation = useStackNavigation();
  const { top } = useSafeAreaInsets();
  const isLogin = useIsLogin();
  return (
    <ImageBackground src={background} style={[styles.header, { paddingTop: top }]}>
      <PressView isBack accessibilityLabel="返回" style={styles.back} onPress={navigation.goBack}>
        <Icon name="back" size={moderateScale(25)} color={themeMap.$White} />
      </PressView>
      {isLogin ? (
        <User />
      ) : (
        <PressView accessibilityLabel="登錄" style={styles.signIn} onPress={() => navigation.push('Login')}>
          <Image src={noLogin} style={styles.noLogin} />
        </PressView>
      )}
    </ImageBackground>
  );
}

function User() {
  const { Portrait, NickName } = useUserInfo();
  return (
    <View style={styles.user}>
      <Avatar src={Portrait} size={scalePx(120)} />
      <Text numberOfLines={1} style={styles.name}>
        {NickName}
      </Text>
    </View>
  );
}

const styles = scaleStyle({
  header: { height: 370 },
  back: { width: 110, height: 88, justifyContent: 'center', paddingLeft: 16 },
  user: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 24,
    marginTop: 'auto',
    marginBottom: 60,
    paddingHorizontal: 36,
  },
  name: { maxWidth: 240, fontSize: 34, fontWeight: '$Medium', color: '$White' },
  signIn: { alignSelf: 'center', marginTop: 'auto', marginBottom: 50 },
  noLogin: { width: 150, height: 150 },
});
