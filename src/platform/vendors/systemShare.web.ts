import { readBlob } from '../files/files.web';
import { saveToAlbum } from '../media/album.web';

/** Browsers without a share sheet download the picture instead. */
export async function shareImage(address: string, title: string) {
  const name = `${title}.jpg`;
  const files = [new File([await readBlob(address)], name, { type: 'image/jpeg' })];
  if (!navigator.canShare?.({ files })) return void (await saveToAlbum(address, name));
  await navigator.share({ files, title }).catch((failure) => {
    // Closing the share sheet is no error, as on phones, which do not report it.
    if (failure.name !== 'AbortError') throw failure;
  });
}
