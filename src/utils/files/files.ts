import { Image } from 'react-native';
import { toHttps } from '#/platform/connections/toHttps';
import { device } from '#/platform/device/device';
import { deleteFile, folders, writeText } from '#/platform/files/files';
import { getLocalPath } from '#/platform/files/localPath';
import { ignoreError } from '#/platform/ignoreError';

/** Deletes a local file, if there is one, without waiting for the result. */
export function deleteLocalFile(path: string) {
  if (path) deleteFile(getLocalPath(path)).catch(ignoreError);
}

/** Writes a text file to the downloads folder; resolves with its full path. */
export async function saveToLocalPath(first: string | number, second: string | number, text: string) {
  const path = `${folders.downloads}${first}_${second}.txt`;
  await writeText(path, text);
  return path;
}

export async function urlToFile(address: string) {
  const answer = await fetch(address);
  if (!answer.ok) throw new Error(`HTTP ${answer.status}`);
  return answer.blob();
}

export const getImageSize = (path: string) =>
  new Promise<{ w: number; h: number; path: string }>((resolve, reject) => {
    Image.getSize(toHttps(path), (w, h) => resolve({ w, h, path }), reject);
  });

export const getVersion = () => `v${device.appVersion}`;
