import { secureStorage } from '#/platform/files/secureStorage';
import { storage } from '#/platform/files/storage';

/** Where the login lies in the phone's key store. */
export const LOGIN_KEY = 'root.authReducer';

/** Key-value storage of the features; whatever is no text is kept as JSON. */
export const appStorage = {
  getItem: storage.getItem,
  setItem: (key: string, value: string | object) =>
    storage.setItem(key, typeof value === 'string' ? value : JSON.stringify(value)),
  removeItem: storage.removeItem,
  mergeItem: storage.mergeItem,
  getAllKeys: storage.getAllKeys,
  async clear() {
    await Promise.all([storage.clear(), secureStorage.removeItem(LOGIN_KEY)]);
  },
};
