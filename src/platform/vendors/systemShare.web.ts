import { readBlob } from '../files/files.web';
import { saveToAlbum } from '../media/album.web';

/** Browsers without a share sheet download the picture instead. */
export async function shareImage(address: string, title: string) {
  const files = [new File([await readBlob(address)], `${title}.jpg`, { type: 'image/jpeg' })];
  if (!navigator.canShare?.({ files })) return saveToAlbum(address);
  await navigator.share({ files, title }).catch((failure) => {
    // Closing the share sheet is no error, as on phones, which do not report it.
    if (failure.name !== 'AbortError') throw failure;
  });
}
