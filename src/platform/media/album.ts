import { Asset } from 'expo-media-library';
import { Platform } from 'react-native';
import { type Permission, requestPermission } from '../device/permissions';

const ANDROID_11 = 30;

/** The permission that has to be granted beforehand; from Android 11 on, the app's own files need none. */
const needed = (): Permission | undefined => {
  if (Platform.OS === 'ios') return 'addToPhotoLibrary';
  return Number(Platform.Version) < ANDROID_11 ? 'writeExternalStorage' : undefined;
};

/**
 * Encodes the characters in a file's address with which Android cannot find out the file's type, and so refuses to save
 * it. `encodeURIComponent` leaves them as they are.
 */
const encodeRest = (address: string) => address.replace(/[!'*~]/g, (sign) => `%${sign.charCodeAt(0).toString(16)}`);

/** Saves a photo or video file to the phone's album; resolves with its id there. */
export async function saveToAlbum(address: string) {
  const permission = needed();
  const status = permission && (await requestPermission(permission));
  // The library's own error message is English.
  if (status === 'denied' || status === 'blocked') throw new Error('授權失敗');
  return (await Asset.create(encodeRest(address))).id;
}
