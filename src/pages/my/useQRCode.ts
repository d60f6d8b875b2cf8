import { updateProfile } from '#/features/account';
import { useUserInfo } from '#/store/selectors';
import { useAppDispatch } from '#/store/store';
import { useStackNavigation } from '#/navigation';
import { useTopToast } from '#/utils/hooks/useTopToast';

/** The scanner closes itself after it has handed over the code. */
const SCANNER_CLOSES = 300;

/** A text that is no address may carry a query, too. */
const inviteCodeOf = (text: string) => new URLSearchParams(/\?([^#]*)/.exec(text)?.[1]).get('invitecode');

/** Gives what acts on a scanned code: an invite link binds its sender, a ticket lets another device sign in. */
export function useQRCode() {
  const navigation = useStackNavigation();
  const dispatch = useAppDispatch();
  const showMessage = useTopToast();
  const userInfo = useUserInfo();

  function bindInviter(RecommendInviteCode: string) {
    if (RecommendInviteCode === userInfo.InviteCode) return showMessage('不能綁定自己的邀請碼');
    const onSaved = () => showMessage('綁定推薦碼成功');
    dispatch(updateProfile({ NewUserInfo: { RecommendInviteCode } }, { onSaved, onFailed: showMessage }));
  }

  return function handleQRCodeLogin(text: string) {
    const inviteCode = inviteCodeOf(text);
    if (inviteCode) bindInviter(inviteCode);
    else if (!text) showMessage('無法識別二維碼');
    else if (/^kestro_(tv|pc)/.test(text))
      setTimeout(() => navigation.push('LoginQR', { Ticket: text, userInfo }), SCANNER_CLOSES);
    else showMessage('二維碼異常');
  };
}
