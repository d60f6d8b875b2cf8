import { deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';
import type { KeyValueStorage } from './storage';

// The key store takes letters, digits, ".", "-" and "_" only.
const safeKey = (key: string) => key.replace(/[^\w.-]/g, '_');

/** The phone's key store, for the login. */
export const secureStorage: KeyValueStorage = {
  getItem: (key) => getItemAsync(safeKey(key)),
  setItem: (key, value) => setItemAsync(safeKey(key), value),
  removeItem: (key) => deleteItemAsync(safeKey(key)),
};
