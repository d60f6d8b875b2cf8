import { storage } from '../files/storage';
import { reportError, settleAll } from '../reportError';

const tasks = new Set<() => Promise<unknown>>();

/** Adds a task to finish before the app restarts or closes, such as saving data. Returns a function to remove it. */
export function beforeRestart(task: () => Promise<unknown>) {
  tasks.add(task);
  return () => void tasks.delete(task);
}

export const finishTasks = () => settleAll([...tasks].map((task) => task()));

/** Maximum age in ms of a text stored for the next start; older ones are from a restart that never happened. */
const RESTART_TAKES_AT_MOST = 60_000;

const storeForStart = (key: string, text: string) =>
  storage.setItem(key, JSON.stringify({ text, time: Date.now() })).catch(reportError);

/** Reads and removes a text that was stored before the restart. */
export async function takeStored(key: string) {
  const entry = await storage.getItem(key).catch(reportError);
  if (!entry) return undefined;
  await storage.removeItem(key);
  const { text, time } = JSON.parse(entry) as { text: string; time: number };
  return Date.now() - time < RESTART_TAKES_AT_MOST ? text : undefined;
}

/** Milliseconds until a link or notification has opened its screen. Later restarts must not open that again. */
const OPENING_TAKES_AT_MOST = 3000;

/** Stores a link or notification that is being opened, in case the app restarts first, as after a long absence. */
export function storeOpening(key: string, text: string) {
  void storeForStart(key, text);
  setTimeout(() => storage.removeItem(key).catch(reportError), OPENING_TAKES_AT_MOST);
}

const RESTARTED = 'restarted';

/** Waits for the registered tasks, and marks the next start as a restart by the app itself. */
export async function prepareRestart() {
  await finishTasks();
  await storeForStart(RESTARTED, 'true');
}

/** Whether the app has restarted itself. Only the first call after the restart returns `true`. */
export const followsRestart = async () => !!(await takeStored(RESTARTED));
