import type { ActivityLiveRoom } from '#/net/contract/live';
import { isVip, userOf } from '../account/users';
import { encipher } from '../cipher';
import { acknowledge, main, page, refuse } from '../service';
import type { User, World } from '../world';

/** The encrypted address of a stream or recording; empty if the user may not watch it. */
export function sourceFor(world: World, source: { Permission: number; SourceURL: string }, visitor?: User) {
  const mayWatch = source.Permission === 1 || isVip(world, visitor);
  return mayWatch ? encipher(source.SourceURL) : '';
}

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

acknowledge('/UserHandler/GetLiveCategory', '/UserHandler/UpdateLiveCategory');
