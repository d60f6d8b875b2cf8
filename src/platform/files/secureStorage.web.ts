import { type KeyValueStorage, storage } from './storage';

/** Browsers have no key store, so the login is in the normal storage. */
export const secureStorage: KeyValueStorage = storage;
