import { requireNativeModule } from 'expo';
import { Paths } from 'expo-file-system';
import { Image } from 'expo-image';
import { Platform } from 'react-native';

/** Size of the cache folder in bytes; null when it cannot be read. */
export const measureCaches = async () => Paths.cache.size;

/** Deletes the pictures that the app has loaded, and what web pages have stored. */
export async function clearCaches() {
  await Promise.all([Image.clearMemoryCache(), Image.clearDiskCache()]);
  // iPhones store nothing of an incognito web view. The native module is our own (modules/web-data).
  if (Platform.OS === 'android') await requireNativeModule<{ clear(): Promise<void> }>('WebData').clear();
}
