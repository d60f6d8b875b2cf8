import { Asset } from 'expo-media-library';
import { Platform } from 'react-native';
import { requestPermission } from '../device/permissions';

const ALBUM_PERMISSION = Platform.OS === 'ios' ? 'addToPhotoLibrary' : 'writeExternalStorage';

/**
 * Encodes the characters in a file's address with which Android cannot find out the file's type, and so refuses to save
 * it. `encodeURIComponent` leaves them as they are.
 */
const encodeRest = (address: string) => address.replace(/[!'*~]/g, (sign) => `%${sign.charCodeAt(0).toString(16)}`);

/** Saves a photo or video file to the phone's album; resolves with its id there. */
export async function saveToAlbum(address: string) {
  const status = await requestPermission(ALBUM_PERMISSION);
  // The library's own error message is English.
  if (status === 'denied' || status === 'blocked') throw new Error('授權失敗');
  return (await Asset.create(encodeRest(address))).id;
}
