import { Asset } from 'expo-media-library';

/** Saves a photo or video file to the phone's album. */
export async function saveToAlbum(address: string) {
  await Asset.create(address);
}
