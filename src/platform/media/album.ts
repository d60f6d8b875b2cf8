import { Asset } from 'expo-media-library';
import { Platform } from 'react-native';
import { requestPermission } from '../device/permissions';

const ANDROID_11 = 30;

/** Saves a photo or video file to the phone's album; resolves with its id there. */
export async function saveToAlbum(address: string) {
  // The library needs the permission to be granted beforehand; from Android 11 on, the app's own files need none.
  if (Platform.OS === 'ios') await requestPermission('addToPhotoLibrary');
  else if (Number(Platform.Version) < ANDROID_11) await requestPermission('writeExternalStorage');
  return (await Asset.create(address)).id;
}
