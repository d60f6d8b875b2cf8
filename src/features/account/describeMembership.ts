import type { UserInfo } from '#/net/contract/account';
import { formatDate } from '#/utils/time/dates';

type Membership = Partial<Pick<UserInfo, 'Level' | 'VipExpire'>>;

/** Whether the user has, or once had, a membership. */
export const isMember = ({ Level }: Membership) => Number(Level) === 2;

export function describeMembership({ Level, VipExpire }: Membership, isValid: boolean | undefined) {
  if (!isMember({ Level })) return { status: '超級會員：尚未開通', detail: '妳還不是超級會員' };
  if (!isValid) return { status: '超級會員：已過期', detail: '會員已過期' };
  const end = formatDate(VipExpire, 'YYYY.MM.DD');
  return { status: '超級會員', detail: end && `${end} 到期` };
}
