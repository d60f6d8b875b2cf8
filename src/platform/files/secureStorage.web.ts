import { storage, type KeyValueStorage } from './storage';

/** Browsers have no key store. */
export const secureStorage: KeyValueStorage = storage;
