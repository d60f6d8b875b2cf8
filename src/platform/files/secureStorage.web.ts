import { storage, type KeyValueStorage } from './storage';

/** A browser has no key store; its own storage is all there is. */
export const secureStorage: KeyValueStorage = storage;
