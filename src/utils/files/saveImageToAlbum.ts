import dayjs from 'dayjs';
import { appendBase64, deleteFile, downloadFile, folders, getFileName } from '#/platform/files/files';
import { saveToAlbum } from '#/platform/media/album';
import { reportError } from '#/platform/reportError';

/**
 * Saves a picture to the phone's album. `uri` is a file, a web or data address, or plain Base64. `ext` is added to
 * file names without exactly one dot. The type is not used, as the album tells photos from videos by the extension.
 */
export async function saveImageToAlbum(uri: string, _type: 'photo' | 'video' = 'photo', ext?: string) {
  if (uri.startsWith('file')) return saveToAlbum(uri);
  const write = uri.startsWith('http') ? download : writeBase64;
  const copy = await write(uri, ext || '.jpg');
  // The album keeps a copy of its own, so the temporary file is deleted.
  return saveToAlbum(copy).finally(() => deleteFile(copy).catch(reportError));
}

async function writeBase64(uri: string, ext: string) {
  const file = `${folders.cache}${dayjs().format('YYYYMMDD_HHmmss_SSS')}${ext}`;
  await appendBase64(file, uri.startsWith('data') ? (uri.split('base64,')[1] ?? '') : uri);
  return file;
}

async function download(uri: string, ext: string) {
  // The file name is encoded again, since an encoded slash in it could otherwise lead out of the cache folder.
  const name = encodeURIComponent(getFileName(uri));
  const hasOneDot = name.split('.').length === 2;
  const file = folders.cache + (hasOneDot ? name : name + ext);
  try {
    await downloadFile(uri, file);
  } catch {
    throw new Error('圖片下載失敗');
  }
  return file;
}
