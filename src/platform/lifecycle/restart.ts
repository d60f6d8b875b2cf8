import { ignoreError } from '../ignoreError';
import { storage } from '../files/storage';

const KEY = 'restartedAt';
/** An older note is that of a restart which never happened. */
const RESTART_TAKES_AT_MOST = 60_000;

/** Lets the code that runs next know that it follows a restart and not a start by the user. */
export const noteRestart = () => storage.setItem(KEY, String(Date.now())).catch(ignoreError);

/** Answers once: the note is gone afterwards. */
export async function followsRestart() {
  const noted = await storage.getItem(KEY).catch(ignoreError);
  if (!noted) return false;
  await storage.removeItem(KEY);
  return Date.now() - Number(noted) < RESTART_TAKES_AT_MOST;
}
