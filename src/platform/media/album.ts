import { Asset } from 'expo-media-library';
import { Platform } from 'react-native';
import { requestPermission } from '../device/permissions';

const ANDROID_11 = 30;

/** Saves a photo or video file to the phone's album, and gives its id there. */
export async function saveToAlbum(address: string) {
  // The library saves only with the permission already granted; from Android 11 on, own files need no permission.
  if (Platform.OS === 'ios') await requestPermission('addToPhotoLibrary');
  else if (Number(Platform.Version) < ANDROID_11) await requestPermission('writeExternalStorage');
  return (await Asset.create(address)).id;
}
