import { deleteFile, getFileName } from '#/platform/files/files';
import { ignoreError } from '#/platform/ignoreError';
import { getLocalPath } from '#/platform/files/localPath';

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

/** The time and a random number. No name comes twice in a run. */
export function getUnusedName() {
  let name;
  do name = `${Date.now()}_${Math.floor(Math.random() * 1000)}`;
  while (usedNames.has(name));
  usedNames.add(name);
  return name;
}

/** A new file name with the extension of `path`. */
export const getFileNameByPath = (path: string) => `${getUnusedName()}.${getFileSuffixByPathCid(path)}`;

export const getFileNameByPathCid = getFileNameByPath;
