import { updateProfile } from '#/features/account';
import { useStackNavigation } from '#/navigation';
import { useUserInfo } from '#/store/selectors';
import { useAppDispatch } from '#/store/store';
import { toRequestCameraPermissions } from '#/utils/app/deviceServices';
import { useTopToast } from '#/utils/hooks/useTopToast';

/** Milliseconds until the scanner has closed. */
const SCANNER_CLOSING_TIME = 300;
const DEVICE_LOGIN_CODE = /^kestro_(tv|pc)/;

/** Reads the invite code from any text with a query, whether or not it is a valid URL. */
const inviteCodeOf = (text: string) => new URLSearchParams(/\?([^#]*)/.exec(text)?.[1]).get('invitecode');

/** Returns a function that scans a QR code: an invite link binds the inviter, a login code signs in another device. */
export function useScanner() {
  const navigation = useStackNavigation();
  const dispatch = useAppDispatch();
  const openToastShow = useTopToast();
  const userInfo = useUserInfo();

  async function bindInviter(RecommendInviteCode: string) {
    if (RecommendInviteCode === userInfo.InviteCode) return openToastShow('不能綁定自己的邀請碼');
    const isSaved = await dispatch(updateProfile({ NewUserInfo: { RecommendInviteCode } }, openToastShow));
    if (isSaved) openToastShow('綁定推薦碼成功');
  }

  function handleQRCodeLogin(text: string) {
    const inviteCode = inviteCodeOf(text);
    if (inviteCode) return void bindInviter(inviteCode);
    if (!text) return openToastShow('無法識別二維碼');
    if (!DEVICE_LOGIN_CODE.test(text)) return openToastShow('二維碼異常');
    setTimeout(() => navigation.push('LoginQR', { Ticket: text, userInfo }), SCANNER_CLOSING_TIME);
  }

  return () =>
    toRequestCameraPermissions({ callback: () => navigation.navigate('scanQR', { callback: handleQRCodeLogin }) });
}
