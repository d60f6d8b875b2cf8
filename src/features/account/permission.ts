import { toNavigate } from '#/navigation';
import { checkVip } from './awaitUser';

const FREE = 1;

/** A live room or a TV channel. */
interface Broadcast {
  Permission: number;
}

export const isForVip = ({ Permission }: Broadcast) => Permission !== FREE;

/** Whether the user may watch a broadcast; if not, the membership page opens. */
export const mayWatch = async (broadcast: Broadcast) =>
  !isForVip(broadcast) || (await checkVip(() => toNavigate('vip')));
