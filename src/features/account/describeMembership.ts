import type { UserInfo } from '#/net/contract/account';
import { formatDate } from '#/utils/time/dates';
import { hasHadVip } from './membership';

/** Texts about the user's membership. `isVip` comes from `useIsVip` and is undefined until the record has loaded. */
export function describeMembership(userInfo: Partial<UserInfo>, isVip: boolean | undefined) {
  if (!hasHadVip(userInfo)) return { status: '超級會員：尚未開通', detail: '妳還不是超級會員' };
  if (!isVip) return { status: '超級會員：已過期', detail: '會員已過期' };
  const end = formatDate(userInfo.VipExpire, 'YYYY.MM.DD');
  return { status: '超級會員', detail: end && `${end} 到期` };
}
