import { saveToAlbum } from '../media/album.web';
import { readBlob } from '../files/files.web';

/** A browser without a share sheet hands the picture over as a download. */
export async function shareImage(address: string, title: string) {
  const files = [new File([await readBlob(address)], `${title}.jpg`, { type: 'image/jpeg' })];
  if (!navigator.canShare?.({ files })) return saveToAlbum(address);
  await navigator.share({ files, title }).catch((failure) => {
    // A dismissed sheet is no failure, as on phones, which do not tell of it.
    if (failure.name !== 'AbortError') throw failure;
  });
}
