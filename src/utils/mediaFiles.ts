import { deleteFile, getFileName } from '#/platform/files';
import { buildConfig } from '#/config/buildConfig';
import { getLocalPath } from './files';
import { ignoreError } from './ignoreError';

/** Deletes those local files that exist; an error on one does not keep the others. */
export async function deleteFiles(paths: string[] = []) {
  for (const path of paths) await deleteFile(getLocalPath(path)).catch(ignoreError);
}

const kinds = [
  ['image', /image/],
  ['video', /video|movie/],
  ['audio', /audio/],
] as const;

/** The kind of media that a MIME type stands for. */
export const getFileMime = (type?: string) => kinds.find(([, pattern]) => pattern.test(type ?? ''))?.[0] ?? 'file';

/** Whether a thumbnail is uploaded beside a file of this MIME type. */
export const hasThumb = (type?: string) => /image|video|movie/.test(type ?? '');

/** A name without a dot is its own extension. */
export const getFileSuffixByPathCid = (path: string) => getFileName(path).split('.').pop()!;

const usedNames = new Set<string>();

/** A new file name with the extension of `path`: the time, a random number. No name comes twice in a run. */
export function getFileNameByPath(path: string) {
  let name;
  do name = `${Date.now()}_${Math.floor(Math.random() * 1000)}`;
  while (usedNames.has(name));
  usedNames.add(name);
  return `${name}.${getFileSuffixByPathCid(path)}`;
}

export const getFileNameByPathCid = getFileNameByPath;

const cdnImages = `${buildConfig.OSS_PREFIX}/images/`;

/** Pictures of the app's CDN come resized from the storage behind it; any other address stays as it is. */
export const getResizeImgURL = (address: string, width: number, quality: number) =>
  address.startsWith(cdnImages) && !address.includes('?x-oss-process=')
    ? `${address.replace(buildConfig.OSS_PREFIX, buildConfig.OSS_DIRECT_PREFIX)}?x-oss-process=image/resize,w_${width}/quality,q_${quality}`
    : address;

/** The picture at half its size. */
export function resizeImg50(address: string) {
  if (!address || address.includes('resize,p_50')) return address;
  return `${address}${address.includes('?') ? '&' : '?'}x-oss-process=image/resize,p_50`;
}
