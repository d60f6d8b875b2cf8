import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon, ImageBackground, PressView } from '#/components';
import { updateProfile } from '#/features/account';
import { useStackNavigation } from '#/navigation';
import { useIsLogin } from '#/store/logins';
import { useUserInfo } from '#/store/selectors';
import { useAppDispatch } from '#/store/store';
import { moderateScale, scaleStyle, themeMap } from '#/theme';
import { toRequestCameraPermissions } from '#/utils/app/deviceServices';
import { useTopToast } from '#/utils/hooks/useTopToast';
import background from '../assets/myHeaderB.svg';
import { SignInButton } from './SignInButton';
import { UserRow } from './UserRow';

/** Milliseconds until the scanner has closed. */
const SCANNER_CLOSES = 300;

/** Reads the invite code from any text with a query, whether or not it is a valid URL. */
const inviteCodeOf = (text: string) => new URLSearchParams(/\?([^#]*)/.exec(text)?.[1]).get('invitecode');

/** Handles a scanned QR code: an invite link accepts the invitation, a login code signs in another device. */
function useQRCode() {
  const navigation = useStackNavigation();
  const dispatch = useAppDispatch();
  const openToastShow = useTopToast();
  const userInfo = useUserInfo();

  async function bindInviter(RecommendInviteCode: string) {
    if (RecommendInviteCode === userInfo.InviteCode) return openToastShow('不能綁定自己的邀請碼');
    const isSaved = await dispatch(updateProfile({ NewUserInfo: { RecommendInviteCode } }, openToastShow));
    if (isSaved) openToastShow('綁定推薦碼成功');
  }

  return function handleQRCodeLogin(text: string) {
    const inviteCode = inviteCodeOf(text);
    if (inviteCode) bindInviter(inviteCode);
    else if (!text) openToastShow('無法識別二維碼');
    else if (/^kestro_(tv|pc)/.test(text))
      setTimeout(() => navigation.push('LoginQR', { Ticket: text, userInfo }), SCANNER_CLOSES);
    else openToastShow('二維碼異常');
  };
}

/** The header of the "My" tab: the user, the QR scanner and the settings. */
export function MyHeader() {
  const navigation = useStackNavigation();
  const { top } = useSafeAreaInsets();
  const isLogin = useIsLogin();
  const handleQRCodeLogin = useQRCode();

  function scan() {
    if (!isLogin) return navigation.navigate('Login');
    toRequestCameraPermissions({ callback: () => navigation.navigate('scanQR', { callback: handleQRCodeLogin }) });
  }

  return (
    <View style={{ paddingTop: top }}>
      <ImageBackground src={background} style={styles.background} />
      <View style={styles.bar}>
        <PressView accessibilityLabel="掃一掃" style={styles.button} onPress={scan}>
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
