import axios from 'axios';
import { sandboxAddress } from '../connections/sandboxAddress';
import { openFile } from '../files/files';
import { getFileType } from '../files/fileTypes';
import { getLocalPath } from '../files/localPath';

/** Uploads a file to the sandbox and resolves with its address there; `onProgress` receives the uploaded share. */
export async function uploadMedia(path: string, usualType: string, onProgress: (share: number) => void) {
  const extension = /\.(\w{2,5})$/.exec(path)?.[1] ?? usualType;
  const { size, read } = await openFile(getLocalPath(path));
  const { data } = await axios.post<{ url: string }>(`${sandboxAddress}/chat/media`, await read(0, size), {
    headers: { 'Content-Type': getFileType(extension) },
    onUploadProgress: ({ loaded }) => onProgress(Math.min(1, loaded / size)),
  });
  return data.url;
}
