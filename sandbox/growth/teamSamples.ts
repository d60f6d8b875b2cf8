import type { World } from '../world';

const DIRECT = 11;

/** The sample login has brought in some people, and they the others. */
export function fillTeam({ users: [user, ...others] }: World) {
  others.forEach(({ info }, at) => {
    const inviter = at < DIRECT ? user : others[(at - DIRECT) % 4];
    if (inviter) info.RecommendInviteCode = inviter.info.InviteCode;
  });
}
