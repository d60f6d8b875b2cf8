import type { World } from '../world';

const DIRECT = 11;

/** Makes the sample login the inviter of some sample users, who have invited the others. */
export function fillTeam({ users: [user, ...others] }: World) {
  others.forEach(({ info }, index) => {
    const inviter = index < DIRECT ? user : others[(index - DIRECT) % 4];
    if (inviter) info.RecommendInviteCode = inviter.info.InviteCode;
  });
}
