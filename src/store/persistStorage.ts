import { secureStorage } from '#/platform/secureStorage';
import { storage } from '#/platform/storage';

export const LOGIN_KEY = 'root.authReducer';

/** Takes the login out of the persisted record and keeps it in the phone's key store. */
export const persistStorage = {
  async getItem(key: string) {
    const [rest, authReducer] = await Promise.all([storage.getItem(key), secureStorage.getItem(LOGIN_KEY)]);
    return JSON.stringify({ ...JSON.parse(rest ?? '{}'), authReducer: authReducer ?? undefined });
  },
  async setItem(key: string, record: string) {
    const { authReducer, ...rest }: Record<string, string> = JSON.parse(record);
    await Promise.all([
      authReducer && secureStorage.setItem(LOGIN_KEY, authReducer),
      storage.setItem(key, JSON.stringify(rest)),
    ]);
  },
  async removeItem(key: string) {
    await Promise.all([secureStorage.removeItem(LOGIN_KEY), storage.removeItem(key)]);
  },
};
