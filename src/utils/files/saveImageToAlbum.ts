import dayjs from 'dayjs';
import { saveToAlbum } from '#/platform/media/album';
import { appendBase64, downloadFile, folders, getFileName } from '#/platform/files/files';

/**
 * Saves a picture, given as a file, a web or data address or bare Base64, to the phone's album. `ext` ends the name of
 * one that brings no name of its own; the album tells a photo from a video by that ending, whatever the type says.
 */
export async function saveImageToAlbum(uri: string, _type: 'photo' | 'video' = 'photo', ext?: string) {
  return saveToAlbum(uri.startsWith('file') ? uri : await writeImage(uri, ext || '.jpg'));
}

async function writeImage(uri: string, ext: string) {
  if (!uri.startsWith('http')) {
    const file = `${folders.documents}${dayjs().format('YYYYMMDD_HHmmss_SSS')}${ext}`;
    await appendBase64(file, uri.startsWith('data') ? (uri.split('base64,')[1] ?? '') : uri);
    return file;
  }
  // Encoded once more, a slash that the address hides in its last part cannot lead out of the folder.
  const name = encodeURIComponent(getFileName(uri));
  const file = folders.documents + (name.split('.').length === 2 ? name : name + ext);
  try {
    await downloadFile(uri, file);
  } catch {
    throw new Error('圖片下載失敗');
  }
  return file;
}
