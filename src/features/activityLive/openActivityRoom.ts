import { mayWatch } from '#/features/account';
import type { ActivityLiveRoom } from '#/net/contract/live';
import { toNavigate } from '#/navigation';

/** Opens a room, or the membership page for a members' room that the user may not watch. */
export const openActivityRoom = (room: ActivityLiveRoom) =>
  mayWatch(room) ? toNavigate('LiveDetail', { ID: room.ID }) : toNavigate('vip');
