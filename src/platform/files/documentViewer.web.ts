import { saveToAlbum } from '../media/album.web';
import { readBlob } from './files.web';
import { getFileType } from './fileTypes';

/** Shows the file in a tab of its own, or hands it to the downloads. */
export async function openDocument(address: string) {
  // Given by its name, the type is never one whose scripts the browser would run as the app's own.
  const type = getFileType(address);
  if (type === 'application/octet-stream') return saveToAlbum(address);
  window.open(URL.createObjectURL(new Blob([await readBlob(address)], { type: `${type};charset=utf-8` })), '_blank');
}
