import { ignoreError, ignoreErrors } from '../ignoreError';
import { storage } from '../files/storage';

const tasks = new Set<() => Promise<unknown>>();

/**
 * Registers a task that has to finish before the app restarts itself, such as saving data. Returns the function that
 * unsubscribes.
 */
export function beforeRestart(task: () => Promise<unknown>) {
  tasks.add(task);
  return () => void tasks.delete(task);
}

export const finishWork = () => ignoreErrors([...tasks].map((task) => task()));

const KEY = 'restartedAt';
/** Maximum age in ms of the restart marker; an older one is from a restart that never happened. */
const RESTART_TAKES_AT_MOST = 60_000;

/** Waits for the registered tasks, and marks the next start as a restart by the app itself. */
export async function prepareRestart() {
  await finishWork();
  await storage.setItem(KEY, String(Date.now())).catch(ignoreError);
}

/** Reads and removes the restart marker. */
export async function followsRestart() {
  const noted = await storage.getItem(KEY).catch(ignoreError);
  if (!noted) return false;
  await storage.removeItem(KEY);
  return Date.now() - Number(noted) < RESTART_TAKES_AT_MOST;
}
