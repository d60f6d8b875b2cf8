import { checkMayWatch } from '#/features/account';
import { toNavigate } from '#/navigation';
import type { ActivityLiveRoom } from '#/net/contract/live';

/** Opens a live room, or the membership page if the room is for VIPs only and the user is not one. */
export async function openActivityRoom(room: ActivityLiveRoom) {
  if (await checkMayWatch(room)) toNavigate('LiveDetail', { ID: room.ID });
}
