import type { World } from '../world';

/** How many people the sample login has invited; the first four of them have invited the others. */
const DIRECT = 11;

/** Fills in who has invited each sample user. */
export function fillTeam({ users: [user, ...others] }: World) {
  others.forEach(({ info }, index) => {
    const inviter = index < DIRECT ? user : others[(index - DIRECT) % 4];
    if (inviter) info.RecommendInviteCode = inviter.info.InviteCode;
  });
}
