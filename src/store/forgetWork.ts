import { deleteFolder, folders, mediaFolders } from '#/platform/files/files';
import { storage } from '#/platform/files/storage';
import { reportError, settleAll } from '#/platform/reportError';
import { appStorage } from './appStorage';
import { forgetWorkDeeds } from './deeds';

async function readStorage() {
  const keys = await storage.getAllKeys();
  return (await Promise.all(keys.map((key) => storage.getItem(key)))).join();
}

/** Deletes unfinished work when the user logs out. It is kept for the next login when the service ends a login. */
export async function forgetWork(userID: number) {
  await settleAll([appStorage.clear(userID), forgetWorkDeeds(userID)]);
  // Other users' unsent messages need their files.
  const needed = (await readStorage().catch(reportError)) ?? '';
  await settleAll([folders.uploads, ...mediaFolders].map((folder) => deleteFolder(folder, needed)));
}
