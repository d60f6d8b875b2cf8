import { saveToAlbum } from '../media/album.web';
import { readBlob } from './files.web';
import { getFileType } from './fileTypes';

/** Opens the file in a new tab, or downloads it when the browser cannot show it. */
export async function openDocument(address: string) {
  // None of these types can contain scripts, which would run with the app's rights.
  const type = getFileType(address);
  if (type === 'application/octet-stream') return void (await saveToAlbum(address));
  window.open(URL.createObjectURL(new Blob([await readBlob(address)], { type: `${type};charset=utf-8` })), '_blank');
}
