import { mayWatch } from '#/features/account';
import type { ActivityLiveRoom } from '#/net/contract/live';
import { toNavigate } from '#/utils/navigation';

/** A room for members leads others to the membership. */
export const openActivityRoom = (room: ActivityLiveRoom) =>
  mayWatch(room) ? toNavigate('LiveDetail', { ID: room.ID }) : toNavigate('vip');
