import { ignoreError, ignoreErrors } from '../ignoreError';
import { storage } from '../files/storage';

const tasks = new Set<() => Promise<unknown>>();

/** Work that must not be lost when the app restarts by itself, which waits for it. Returns the function that unsubscribes. */
export function beforeRestart(task: () => Promise<unknown>) {
  tasks.add(task);
  return () => void tasks.delete(task);
}

export const finishWork = () => ignoreErrors([...tasks].map((task) => task()));

const KEY = 'restartedAt';
/** In ms. An older mark belongs to a restart that never happened. */
const RESTART_TAKES_AT_MOST = 60_000;

/** Finishes that work, and marks the next start as a restart by the app, not by the user. */
export async function prepareRestart() {
  await finishWork();
  await storage.setItem(KEY, String(Date.now())).catch(ignoreError);
}

/** Reads the mark and removes it. */
export async function followsRestart() {
  const noted = await storage.getItem(KEY).catch(ignoreError);
  if (!noted) return false;
  await storage.removeItem(KEY);
  return Date.now() - Number(noted) < RESTART_TAKES_AT_MOST;
}
