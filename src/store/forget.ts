import { Platform } from 'react-native';
import { settleAll } from '#/platform/reportError';
import { NEWS_SEARCH_WORDS, UNSENT_MESSAGES, VIDEO_SEARCH_WORDS } from '#/utils/constants';
import { appStorage } from './appStorage';

// All that the phone keeps of a user beside the store.

const LOGIN_ENTRIES = [NEWS_SEARCH_WORDS, VIDEO_SEARCH_WORDS, UNSENT_MESSAGES];

/** Copies that pickers and the recorder have made. */
const COPIES = ['picked', 'ImagePicker', 'DocumentPicker', 'ImageManipulator', 'Audio'];

// The file system is not needed for the start, so it is loaded when something is deleted.
const loadFiles = () => import('#/platform/files/files');

/** Deletes deciphered files of the cloud drive, pictures and web pages' data. */
async function forgetFiles() {
  const [{ deleteFolder, folders }, { clearCaches }] = await Promise.all([
    loadFiles(),
    import('#/platform/files/caches'),
  ]);
  // Android's downloads lie in a folder of all apps, where the user manages them.
  const opened = Platform.OS === 'ios' ? [folders.opened, folders.downloads] : [folders.opened];
  await settleAll([...opened.map(deleteFolder), clearCaches()]);
}

/** Deletes what ends with each login. The entries go at once, as open screens read them again when the login changes. */
export const forgetLogin = () => settleAll([...LOGIN_ENTRIES.map(appStorage.removeItem), forgetFiles()]);

/** Deletes unfinished work, too, which stays for the user's next login when the service has ended the last one. */
export async function forgetWork(userID: number) {
  const { deleteFolder, folders } = await loadFiles();
  const copies = COPIES.map((name) => `${folders.cache}${name}/`);
  await settleAll([appStorage.clear(userID), ...[folders.uploads, ...copies].map(deleteFolder)]);
}
