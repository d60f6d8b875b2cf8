import { Asset } from 'expo-media-library';
import { requestPermission } from './permissions';

/** Saves a photo or video file to the phone's album. */
export async function saveToAlbum(address: string) {
  // On iOS the kit saves only where it is allowed already.
  await requestPermission('addToPhotoLibrary');
  await Asset.create(address);
}
