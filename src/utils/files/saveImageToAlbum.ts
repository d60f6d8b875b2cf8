import dayjs from 'dayjs';
import { saveToAlbum } from '#/platform/media/album';
import { appendBase64, deleteFile, downloadFile, folders, getFileName } from '#/platform/files/files';
import { ignoreError } from '#/platform/ignoreError';

/**
 * Saves a picture, given as a file, a web or data address or bare Base64, to the phone's album. `ext` ends the name of
 * one that brings no name of its own; the album tells a photo from a video by that ending, whatever the type says.
 */
export async function saveImageToAlbum(uri: string, _type: 'photo' | 'video' = 'photo', ext?: string) {
  if (uri.startsWith('file')) return saveToAlbum(uri);
  const copy = await writeImage(uri, ext || '.jpg');
  // The album has its own.
  return saveToAlbum(copy).finally(() => deleteFile(copy).catch(ignoreError));
}

async function writeImage(uri: string, ext: string) {
  if (!uri.startsWith('http')) {
    const file = `${folders.cache}${dayjs().format('YYYYMMDD_HHmmss_SSS')}${ext}`;
    await appendBase64(file, uri.startsWith('data') ? (uri.split('base64,')[1] ?? '') : uri);
    return file;
  }
  // Encoded once more, a slash that the address hides in its last part cannot lead out of the folder.
  const name = encodeURIComponent(getFileName(uri));
  const file = folders.cache + (name.split('.').length === 2 ? name : name + ext);
  try {
    await downloadFile(uri, file);
  } catch {
    throw new Error('圖片下載失敗');
  }
  return file;
}
