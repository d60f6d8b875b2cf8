import { Platform } from 'react-native';
import { clearCaches } from '#/platform/files/caches';
import { deleteFolder, folders } from '#/platform/files/files';
import { settleAll } from '#/platform/reportError';
import { NEWS_SEARCH_WORDS, UNSENT_MESSAGES, VIDEO_SEARCH_WORDS } from '#/utils/constants';
import { appStorage } from './appStorage';

// All that the phone keeps of a user beside the store.

const LOGIN_ENTRIES = [NEWS_SEARCH_WORDS, VIDEO_SEARCH_WORDS, UNSENT_MESSAGES];
/** Deciphered files of the cloud drive. Android's downloads lie in a folder of all apps, where the user manages them. */
const LOGIN_FOLDERS = [folders.opened, ...(Platform.OS === 'ios' ? [folders.downloads] : [])];

/** Files that wait to be uploaded, and the copies that pickers and the recorder have made. */
const WORK_FOLDERS = [
  folders.uploads,
  ...['picked', 'ImagePicker', 'DocumentPicker', 'ImageManipulator', 'Audio'].map((name) => `${folders.cache}${name}/`),
];

/** Deletes what ends with each login. */
export const forgetLogin = () =>
  settleAll([...LOGIN_ENTRIES.map(appStorage.removeItem), ...LOGIN_FOLDERS.map(deleteFolder), clearCaches()]);

/** Deletes unfinished work, too, which stays for the user's next login when the service has ended the last one. */
export const forgetWork = (userID: number) => settleAll([appStorage.clear(userID), ...WORK_FOLDERS.map(deleteFolder)]);
