import { deleteFolder, folders, mediaFolders } from '#/platform/files/files';
import { storage } from '#/platform/files/storage';
import { reportError, settleAll } from '#/platform/reportError';
import { appStorage } from './appStorage';
import { forgetWorkDeeds } from './deeds';

/** All stored values as one text, in which the names of files can be searched. */
async function readStorage() {
  const keys = await storage.getAllKeys();
  return (await Promise.all(keys.map((key) => storage.getItem(key)))).join();
}

/** Deletes unfinished work when the user logs out. It is kept for the next login when the service ends a login. */
export async function forgetWork(userID: number) {
  await settleAll([appStorage.clear(userID), forgetWorkDeeds(userID)]);
  // Files that are named in what is left stay, as other users' unsent messages need them.
  const storedText = (await readStorage().catch(reportError)) ?? '';
  await settleAll([folders.uploads, ...mediaFolders].map((folder) => deleteFolder(folder, storedText)));
}
