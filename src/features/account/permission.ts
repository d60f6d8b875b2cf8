import { isValidVip } from './membership';

const FREE = 1;

/** A live room or a TV channel. */
interface Broadcast {
  Permission: number;
}

export const isForVip = ({ Permission }: Broadcast) => Permission !== FREE;

export const mayWatch = (broadcast: Broadcast) => !isForVip(broadcast) || isValidVip();
