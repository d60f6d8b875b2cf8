import { Platform } from 'react-native';
import { settleAll } from '#/platform/reportError';
import { NEWS_SEARCH_WORDS, VIDEO_SEARCH_WORDS } from '#/utils/constants';
import { appStorage } from './appStorage';

/** Keys of storage entries that tell of the user: earlier searches for news and short videos. */
const PRIVATE_ENTRIES = [NEWS_SEARCH_WORDS, VIDEO_SEARCH_WORDS];

/** Deletes deciphered files of the cloud drive, pictures and web pages' data. */
async function forgetFiles() {
  // The file system is not needed for the start, so it is loaded when something is deleted.
  const [{ deleteFolder, folders }, { clearCaches }] = await Promise.all([
    import('#/platform/files/files'),
    import('#/platform/files/caches'),
  ]);
  // Android's downloads lie in a folder of all apps, where the user manages them.
  const opened = Platform.OS === 'ios' ? [folders.opened, folders.downloads] : [folders.opened];
  await settleAll([...opened.map((folder) => deleteFolder(folder)), clearCaches()]);
}

/**
 * Deletes what the phone keeps beside the store until the login ends. The storage entries are deleted at once, as open
 * screens read them again when the login changes.
 */
export const forgetTraces = () => settleAll([...PRIVATE_ENTRIES.map(appStorage.removeItem), forgetFiles()]);
