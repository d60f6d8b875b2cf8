import { getFileName, readBlob } from '../files/files.web';

/** The browser has no album; the file goes to its downloads, where its name stands for it. */
export async function saveToAlbum(address: string) {
  const link = document.createElement('a');
  // In memory, since the file may be gone before the browser reads it.
  link.href = URL.createObjectURL(new Blob([await (await readBlob(address)).arrayBuffer()]));
  link.download = decodeURIComponent(getFileName(address));
  link.click();
  // The browser reads the address after the click.
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
  return link.download;
}
