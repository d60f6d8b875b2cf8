import { buildConfig } from '#/config/buildConfig';
import { useUserInfo } from '#/store/selectors';

/** Stands in the link of those who have no code yet. */
const NO_CODE = 'invitecode';

/** The user's own invite code, which comes with a partner level, and the link by which others are bound to it. */
export function useInvitation() {
  const code = useUserInfo().InviteCode || undefined;
  return { code, link: `${buildConfig.VELKIN_VIP}?invitecode=${code ?? NO_CODE}` };
}
