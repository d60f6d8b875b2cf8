import { deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';
import { type KeyValueStorage, storage } from './storage';

// The phone's key store accepts only letters, digits, ".", "-" and "_" in names.
const safeKey = (key: string) => key.replace(/[^\w.-]/g, '_');

/** Key of a marker in the app's storage. Without it an entry is ignored: an iPhone's keychain outlives the app. */
const markOf = (key: string) => `secured:${key}`;

/** Storage for the login in the phone's encrypted key store. */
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
