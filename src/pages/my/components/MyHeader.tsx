import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon, ImageBackground, PressView } from '#/components';
import { useScanner } from '#/features/invitation';
import { useStackNavigation } from '#/navigation';
import { useIsLogin } from '#/store/logins';
import { moderateScale, scaleStyle, themeMap } from '#/theme';
import background from '../assets/myHeaderB.svg';
import { SignInButton } from './SignInButton';
import { UserRow } from './UserRow';

export function MyHeader() {
  const navigation = useStackNavigation();
  const { top } = useSafeAreaInsets();
  const isLogin = useIsLogin();
  const scan = useScanner();

  return (
    <View style={{ paddingTop: top }}>
      <ImageBackground src={background} style={styles.background} />
      <View style={styles.bar}>
        <PressView
          accessibilityLabel="掃一掃"
          style={styles.button}
          onPress={isLogin ? scan : () => navigation.navigate('Login')}
        >
          <Icon name="scan" size={moderateScale(22)} color={themeMap.$BlackS} />
        </PressView>
        <PressView accessibilityLabel="設置" style={styles.button} onPress={() => navigation.navigate('UserSetting')}>
          <Icon name="settings" size={moderateScale(22)} color={themeMap.$BlackS} />
        </PressView>
      </View>
      {isLogin ? <UserRow /> : <SignInButton />}
    </View>
  );
}

const styles = scaleStyle({
  // The header's background extends behind the cards below it.
  background: { position: 'absolute', top: 0, left: 0, right: 0, height: 560 },
  bar: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 12, paddingTop: 10 },
  button: { width: 88, height: 88, alignItems: 'center', justifyContent: 'center' },
});
