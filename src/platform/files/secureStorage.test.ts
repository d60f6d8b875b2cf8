import { secureStorage } from './secureStorage';
import { storage } from './storage';

const mockKeychain = new Map<string, string>();
jest.mock('expo-secure-store', () => ({
  getItemAsync: async (key: string) => mockKeychain.get(key) ?? null,
  setItemAsync: async (key: string, value: string) => void mockKeychain.set(key, value),
  deleteItemAsync: async (key: string) => void mockKeychain.delete(key),
}));

test('a login ends with the app, although an iPhone keeps what the key store has', async () => {
  await secureStorage.setItem('login', 'secret');
  expect(await secureStorage.getItem('login')).toBe('secret');
  // Simulates uninstalling the app, which deletes the app's storage but not the iPhone's keychain.
  await storage.clear();
  expect([await secureStorage.getItem('login'), mockKeychain.size]).toEqual([null, 0]);
});
