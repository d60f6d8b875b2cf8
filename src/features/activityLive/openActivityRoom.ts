import { mayWatch } from '#/features/account';
import type { ActivityLiveRoom } from '#/net/contract/live';
import { toNavigate } from '#/navigation';

/** Opens a live room, or the membership page if the room is for VIPs only and the user is not one. */
export const openActivityRoom = (room: ActivityLiveRoom) =>
  mayWatch(room) ? toNavigate('LiveDetail', { ID: room.ID }) : toNavigate('vip');
