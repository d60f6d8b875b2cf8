import type { ActivityLiveRoom, TvChannel } from '#/net/contract/live';
import { encipher } from '../cipher';
import { acknowledge, main, page, refuse } from '../service';
import type { User, World } from '../world';
import { isVip, userOf } from '../account/users';

/** The address goes out to those who may watch, enciphered. */
const sourceFor = (
  world: World,
  { Permission, SourceURL }: { Permission: number; SourceURL: string },
  visitor?: User,
) => (Permission === 1 || isVip(world, visitor) ? encipher(SourceURL) : '');

export function showRoom(world: World, room: ActivityLiveRoom, visitor?: User): ActivityLiveRoom {
  const { info } = userOf(world, room.UserID);
  const SourceURL = sourceFor(world, room, visitor);
  return { ...room, SourceURL, UserName: info.NickName, Portrait: info.Portrait, Fanscount: info.Fans };
}

main('/LiveHandler/GetLive', ({ body, visitor, world }) => {
  const { Status, UserID } = body.Conditions;
  const found = world.liveRooms.filter(
    (room) => (!Status || room.Status === Status) && (!UserID || room.UserID === UserID),
  );
  const { items, counts } = page(found, body);
  return { LiveRoomList: items.map((room) => showRoom(world, room, visitor)), TotalCount: counts.TotalCount };
});

main('/LiveHandler/GetLiveByID', ({ body, visitor, world }) => {
  const room = world.liveRooms.find(({ ID }) => ID === body.ID) ?? refuse(1001, '直播不存在');
  return { LiveRoom: showRoom(world, room, visitor) };
});

const showChannel = (world: World, channel: TvChannel, visitor?: User) => ({
  ...channel,
  SourceURL: sourceFor(world, channel, visitor),
});

main('/TVHandler/GetTV', ({ body, visitor, world }) => {
  const { ID, Title } = body.Conditions;
  const found = world.tvChannels.filter(
    (channel) => (!ID?.length || ID.includes(channel.ID)) && (!Title || channel.Title.includes(Title)),
  );
  return { TVList: page(found, body).items.map((channel) => showChannel(world, channel, visitor)) };
});

main('/TVHandler/GetTVTurns', ({ body, world }) => ({
  TVTurns: world.tvTurns.get(body.Condition.TVID) ?? [],
}));

main('/TVHandler/TVStat', () => ({}));

acknowledge(
  '/TVHandler/GetTVClassify',
  '/UserHandler/GetLiveCategory',
  '/UserHandler/GetTVCategory',
  '/UserHandler/UpdateLiveCategory',
  '/UserHandler/UpdateTVCategory',
);
