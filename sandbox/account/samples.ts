import dayjs from 'dayjs';
import { DAY } from '../durations';
import { timeText } from '../service';
import { UNITS } from '../tokens/orlvane';
import type { World } from '../world';
import { fansOf } from './users';

/** Fills the account of the sample login. */
export function fillProfile(world: World) {
  const [user, ...others] = world.users;
  if (!user) return;
  const now = world.now();

  Object.assign(user.info, {
    Level: 2,
    VipExpire: timeText(now + 200 * DAY),
    BeeLevel: 2,
    Integral: 2680,
    Credit: 90,
    Orlvane: 12.5 * UNITS,
    OrlvaneAddress: '0x8f3a5d3f9a7c21e84b60c1a2f7d9e3b8a41c77d2',
    SetPayPassword: true,
    RecommendInviteCode: others[0]?.info.InviteCode,
  });
  user.tasks.first = { BecomeBee: 1, Recharge: 1 };
  // Without the author of the newest short video, so that the feed of followed authors begins with another one.
  const followed = others.slice(0, 9).filter(({ info }) => info.NickName !== '小島日常');
  user.following = followed.map(({ info }) => info.ID);
  user.info.Attentions = user.following.length;
  user.info.Fans = fansOf(world, user.info.ID).length;

  user.shop = {
    level: 21,
    isOldUser: true,
    liveAuthentication: {
      status: 2,
      sex: 2,
      name: '曉彤',
      identity: 'A123456(7)',
      info: JSON.stringify({ born: user.info.BornTime * 1000, actualName: '林曉彤' }),
    },
  };
  user.shopStats = { money: 128650, pollen: 3520, honey: 880, fan: user.info.Fans };
  user.deduction = 30000;
  user.credits.push(
    { Describe: '連續10天無違規', Type: 1, Amount: 10, CreateAt: dayjs(now - 2 * DAY).unix() },
    { Describe: '圖文違規聲明原創', Type: -1, Amount: 20, CreateAt: dayjs(now - 12 * DAY).unix() },
  );
}
