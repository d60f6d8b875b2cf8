import { deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';
import { type KeyValueStorage, storage } from './storage';

// The key store takes letters, digits, ".", "-" and "_" only.
const safeKey = (key: string) => key.replace(/[^\w.-]/g, '_');

/** In the app's own storage. An iPhone's key store outlives the app, so an entry counts only beside its mark. */
const markOf = (key: string) => `secured:${key}`;

/** The phone's key store, for the login. */
export const secureStorage: KeyValueStorage = {
  async getItem(key) {
    if (await storage.getItem(markOf(key))) return getItemAsync(safeKey(key));
    await deleteItemAsync(safeKey(key));
    return null;
  },
  async setItem(key, value) {
    await storage.setItem(markOf(key), 'true');
    await setItemAsync(safeKey(key), value);
  },
  async removeItem(key) {
    await deleteItemAsync(safeKey(key));
    await storage.removeItem(markOf(key));
  },
};
