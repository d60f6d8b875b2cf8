import { requireNativeModule } from 'expo';
import { Image } from 'expo-image';
import { Platform } from 'react-native';

/** Deletes the pictures that the app has loaded, and what web pages have stored. */
export async function clearCaches() {
  await Promise.all([Image.clearMemoryCache(), Image.clearDiskCache()]);
  // iPhones store nothing of an incognito web view. The native module is our own (modules/web-data).
  if (Platform.OS === 'android') await requireNativeModule<{ clear(): Promise<void> }>('WebData').clear();
}
