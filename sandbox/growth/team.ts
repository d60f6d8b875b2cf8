import { DAY } from '../durations';
import { listed, main, timeText } from '../service';
import type { User, World } from '../world';

/** The people whom a user has invited directly. An empty code would match everybody who was not invited. */
export const recommendedBy = (world: World, { info }: User) =>
  info.InviteCode ? world.users.filter((one) => one.info.RecommendInviteCode === info.InviteCode) : [];

/** Everybody whom a user has invited, directly or through others. */
function teamOf(world: World, user: User) {
  const team = new Set(recommendedBy(world, user));
  // Iterating over a set includes members that are added meanwhile.
  for (const member of team) recommendedBy(world, member).forEach((one) => team.add(one));
  // Two people may have invited each other.
  team.delete(user);
  return team;
}

main('/UserHandler/GetBeeStat', ({ user, world }) => {
  const TeamCount = teamOf(world, user).size;
  const RecommendCount = recommendedBy(world, user).length;
  const { BeeLevel, RecommendInviteCode } = user.info;
  const inviter = world.users.find(({ info }) => RecommendInviteCode && info.InviteCode === RecommendInviteCode);
  return {
    Data: {
      TeamCount,
      RecommendCount,
      SlideCount: TeamCount - RecommendCount,
      BeeLevel,
      RecommendUser: inviter && { NickName: inviter.info.NickName },
    },
  };
});

main('/UserHandler/GetBeeFans', ({ body, user, world }) => {
  const fans = recommendedBy(world, user).map(({ info: { ID, NickName, Portrait } }, index) => ({
    ID,
    NickName,
    Portrait,
    CreateAt: timeText(world.now() - (index * 2.73 + 0.41) * DAY),
  }));
  return listed(fans, body);
});
