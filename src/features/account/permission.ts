import { toNavigate, toPush } from '#/navigation';
import { notices } from '#/utils/notices';
import { awaitUser } from './awaitUser';
import { isValidVip } from './membership';

const FREE = 1;

/** A live room or a TV channel. */
interface Broadcast {
  Permission: number;
}

export const isForVip = ({ Permission }: Broadcast) => Permission !== FREE;

/** Waits for the user's record and resolves with whether the user is a VIP. Calls `refuse` for users who are not. */
export async function checkVip(refuse: () => unknown) {
  if (!(await awaitUser())) return false;
  if (isValidVip()) return true;
  await refuse();
  return false;
}

/** Whether the user may watch a broadcast. If a VIP membership is missing, its page opens. */
export const checkMayWatch = async (broadcast: Broadcast) =>
  !isForVip(broadcast) || (await checkVip(() => toNavigate('vip')));

/** Whether the user may broadcast. If a VIP membership is missing, its page opens. */
export const checkMayBroadcast = () =>
  checkVip(() => {
    notices.showWarn('開通會員尊享直播權限');
    toPush('vip');
  });
