import { ignoreError } from '../ignoreError';
import { storage } from '../files/storage';

const KEY = 'restartedAt';
/** In ms. An older mark belongs to a restart that never happened. */
const RESTART_TAKES_AT_MOST = 60_000;

/** Marks the next start as a restart by the app, not by the user. */
export const noteRestart = () => storage.setItem(KEY, String(Date.now())).catch(ignoreError);

/** Reads the mark and removes it. */
export async function followsRestart() {
  const noted = await storage.getItem(KEY).catch(ignoreError);
  if (!noted) return false;
  await storage.removeItem(KEY);
  return Date.now() - Number(noted) < RESTART_TAKES_AT_MOST;
}
