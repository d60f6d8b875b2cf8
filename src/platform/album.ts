import { Asset } from 'expo-media-library';
import { requestPermission } from './permissions';

/** Saves a photo or video file to the phone's album, and gives its id there. */
export async function saveToAlbum(address: string) {
  // On iOS the kit saves only where it is allowed already.
  await requestPermission('addToPhotoLibrary');
  return (await Asset.create(address)).id;
}
