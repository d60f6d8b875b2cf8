import { getFileName, readBlob } from '../files/files.web';

/** Browsers have no album, so the file is downloaded; its name is used as its id. */
export async function saveToAlbum(address: string, name = decodeURIComponent(getFileName(address))) {
  const link = document.createElement('a');
  // The file is copied into memory, since it may be deleted before the browser has read it.
  link.href = URL.createObjectURL(new Blob([await (await readBlob(address)).arrayBuffer()]));
  link.download = name;
  link.click();
  // The address is released later, as the browser reads it only after the click.
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
  return name;
}
