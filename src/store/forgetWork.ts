import { deleteFolder, folders, mediaFolders } from '#/platform/files/files';
import { storage } from '#/platform/files/storage';
import { reportError, settleAll } from '#/platform/reportError';
import { appStorage } from './appStorage';
import { forgetWritten } from './deeds';
import type { RootState } from './store';

/** Half-written chat messages of users whose login has ended, by user id. */
export const halfWritten: Record<number, RootState['messageReducer']['writtenTexts']> = {};

async function readStorage() {
  const keys = await storage.getAllKeys();
  return (await Promise.all(keys.map((key) => storage.getItem(key)))).join();
}

/** Deletes unfinished work when the user logs out. It is kept for the next login when the service ends a login. */
export async function forgetWork(userID: number) {
  delete halfWritten[userID];
  await settleAll([appStorage.clear(userID), forgetWritten(userID)]);
  // Other users' unsent messages need their files.
  const needed = (await readStorage().catch(reportError)) ?? '';
  await settleAll([folders.uploads, ...mediaFolders].map((folder) => deleteFolder(folder, needed)));
}
