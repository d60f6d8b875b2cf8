import { saveToAlbum as download } from '../media/album.web';
import { readBlob } from './files.web';
import { getFileType, UNKNOWN_TYPE } from './fileTypes';

/** Opens the file in a new tab, or downloads it when the browser cannot show it. */
export async function openDocument(address: string) {
  const type = getFileType(address);
  if (type === UNKNOWN_TYPE) await download(address);
  else
    window.open(URL.createObjectURL(new Blob([await readBlob(address)], { type: `${type};charset=utf-8` })), '_blank');
}
