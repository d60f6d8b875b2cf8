import { buildConfig } from '#/config/buildConfig';
import { useUserInfo } from '#/store/selectors';

/** Placeholder in the invitation link of users who have no code yet. */
const NO_CODE = 'invitecode';

/** The user's invitation code, which requires a partner level, and the link that invites others with it. */
export function useInvitation() {
  const code = useUserInfo().InviteCode || undefined;
  return { code, link: `${buildConfig.VELKIN_VIP}?invitecode=${code ?? NO_CODE}` };
}
