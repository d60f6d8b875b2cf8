import { secureStorage } from '#/platform/files/secureStorage';
import { storage } from '#/platform/files/storage';
import { settleAll } from '#/platform/reportError';
import { KEY_DEEDS, KEY_DRAFT, KEY_HALF_WRITTEN, KEY_OPEN_EDITOR, KEY_UNSENT } from '#/utils/constants';

/** Key of the login in the phone's secure storage. */
export const LOGIN_KEY = 'root.authReducer';

/** Prefixes of the keys of unfinished work; the user's ID follows. */
const WORK_KEYS = [KEY_DRAFT, KEY_OPEN_EDITOR, KEY_UNSENT, KEY_HALF_WRITTEN];

/** Passes only the key, since the storage would call a second argument, such as the index from `map`. */
const removeItem = (key: string) => storage.removeItem(key);

/** Key-value storage for features; values other than texts are stored as JSON. */
export const appStorage = {
  getItem: storage.getItem,
  setItem: (key: string, value: string | object) =>
    storage.setItem(key, typeof value === 'string' ? value : JSON.stringify(value)),
  removeItem,
  mergeItem: storage.mergeItem,
  /**
   * Deletes the login and all entries, except other users' work and what `deeds.ts` has stored, so that nobody pays twice
   * after the next login.
   */
  async clear(userID: number) {
    const isKept = (key: string) =>
      key.startsWith(KEY_DEEDS) || WORK_KEYS.some((prefix) => key.startsWith(prefix) && key !== prefix + userID);
    const keys = (await storage.getAllKeys()).filter((key) => !isKept(key));
    await settleAll([...keys.map(removeItem), secureStorage.removeItem(LOGIN_KEY)]);
  },
};
