import AsyncStorage from '@react-native-async-storage/async-storage';

export interface KeyValueStorage {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, value: string): Promise<void>;
  removeItem(key: string): Promise<void>;
}

interface Storage extends KeyValueStorage {
  /** Merges `value` into a stored JSON record. */
  mergeItem(key: string, value: string): Promise<void>;
  clear(): Promise<void>;
  getAllKeys(): Promise<readonly string[]>;
}

/** Maximum size of an entry in bytes, with a reserve: Android stores more than 2 MB, but can never read it again. */
export const LARGEST_ENTRY = 1.5e6;

export const storage: Storage = AsyncStorage;
