import axios from 'axios';
import { Image } from 'react-native';
import { openFile } from '../files/files';
import { getFileType } from '../files/fileTypes';
import { sandboxAddress } from '../connections/sandboxAddress';

/** Paths of the device come without their "file://". */
const addressOf = (path: string) => (path.includes(':') ? path : `file://${path}`);

export const measurePicture = (path: string) =>
  new Promise<{ width: number; height: number }>((resolve, reject) => {
    Image.getSize(addressOf(path), (width, height) => resolve({ width, height }), reject);
  });

/** Brings a file to the service and gives its address there; `onProgress` hears the share that has gone out. */
export async function uploadMedia(path: string, usualType: string, onProgress: (share: number) => void) {
  const extension = /\.(\w{2,5})$/.exec(path)?.[1] ?? usualType;
  const { size, read } = await openFile(addressOf(path));
  const { data } = await axios.post<{ url: string }>(`${sandboxAddress}/chat/media`, await read(0, size), {
    headers: { 'Content-Type': getFileType(extension) },
    onUploadProgress: ({ loaded }) => onProgress(Math.min(1, loaded / size)),
  });
  return data.url;
}

/** Fetches a file, which the device's own cache then holds; this kit keeps no copies of its own. */
export const fetchMedia = (address: string, onProgress: (received: number, total: number) => void) =>
  axios.get(address, {
    responseType: 'arraybuffer',
    onDownloadProgress: ({ loaded, total = loaded }) => onProgress(loaded, total),
  });
