import type { World } from '../world';

const DIRECT = 11;

/** Makes the sample login the inviter of some sample users, who have invited the others. */
export function fillTeam({ users: [user, ...others] }: World) {
  others.forEach(({ info }, at) => {
    const inviter = at < DIRECT ? user : others[(at - DIRECT) % 4];
    if (inviter) info.RecommendInviteCode = inviter.info.InviteCode;
  });
}
