import { Text } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import noLogin from '#/assets/pictures/noLogin.svg';
import { Avatar, Image, ImageBackground, PressView } from '#/components';
import { useShopUserId } from '#/features/account';
import { useIsLogin } from '#/store/logins';
import { useUserInfo } from '#/store/selectors';
import { toPush } from '#/navigation';
import { scalePx, scaleStyle } from '#/theme';
import background from '../assets/centerHeader.svg';
import { ClearHeader } from '../components/ClearHeader';

export function LiveCenterHeader() {
  const { top } = useSafeAreaInsets();
  const isLogin = useIsLogin();
  const { ID, NickName, Portrait } = useUserInfo();
  const userId = useShopUserId() ?? ID;
  return (
    <ImageBackground src={background} style={{ height: top + scalePx(370) }}>
      <ClearHeader />
      {isLogin ? (
        <PressView bounce={false} style={styles.user} onPress={() => toPush('liveAnchorUserinfo', { userId })}>
          <Avatar src={Portrait} size={scalePx(120)} hasRing />
          <Text numberOfLines={1} style={styles.name}>
            {NickName}
          </Text>
        </PressView>
      ) : (
        <PressView accessibilityLabel="登錄" style={styles.signIn} onPress={() => toPush('Login', undefined)}>
          <Image src={noLogin} style={styles.signInPicture} />
        </PressView>
      )}
    </ImageBackground>
  );
}

const styles = scaleStyle({
  user: { flexDirection: 'row', alignItems: 'center', gap: 24, marginTop: 50, marginHorizontal: 40 },
  name: { maxWidth: 240, fontSize: 36, fontWeight: 'bold', color: '$White' },
  signIn: { alignSelf: 'center', marginTop: 30 },
  signInPicture: { width: 150, height: 150 },
});
