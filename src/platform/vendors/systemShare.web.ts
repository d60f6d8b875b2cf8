import { saveToAlbum } from '../media/album.web';
import { readBlob } from '../files/files.web';

/** A browser without a share sheet hands the picture over as a download. */
export async function shareImage(address: string, title: string) {
  const files = [new File([await readBlob(address)], `${title}.jpg`, { type: 'image/jpeg' })];
  if (navigator.canShare?.({ files })) await navigator.share({ files, title });
  else await saveToAlbum(address);
}
