import { secureStorage } from './secureStorage';
import { storage } from './storage';

const mockKeychain = new Map<string, string>();
jest.mock('expo-secure-store', () => ({
  getItemAsync: async (key: string) => mockKeychain.get(key) ?? null,
  setItemAsync: async (key: string, value: string) => void mockKeychain.set(key, value),
  deleteItemAsync: async (key: string) => void mockKeychain.delete(key),
}));

test('uninstalling the app forgets the login, although an iPhone keeps its keychain', async () => {
  await secureStorage.setItem('login', 'secret');
  expect(await secureStorage.getItem('login')).toBe('secret');
  // Uninstalling deletes the app's storage only.
  await storage.clear();
  expect([await secureStorage.getItem('login'), mockKeychain.size]).toEqual([null, 0]);
});
