import { sharePending } from '#/loading';
import { session } from '#/net/session';

const share = sharePending<void>();

/** Ignores a call while one for the same record is pending, unless that one belongs to an earlier login. */
export const oneAtATime = (key: string, act: () => Promise<void>) => share(`${session.getToken()} ${key}`, act);
