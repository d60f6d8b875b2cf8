import { deleteFile, getFileName } from '#/platform/files/files';
import { ignoreError } from '#/platform/ignoreError';
import { getLocalPath } from '#/platform/files/localPath';

/** Deletes local files; missing ones and errors are ignored. */
export async function deleteFiles(paths: string[] = []) {
  for (const path of paths) await deleteFile(getLocalPath(path)).catch(ignoreError);
}

const kinds = [
  ['image', /image/],
  ['video', /video|movie/],
  ['audio', /audio/],
] as const;

/** The kind of media for a MIME type. */
export const getFileMime = (type?: string) => kinds.find(([, pattern]) => pattern.test(type ?? ''))?.[0] ?? 'file';

/** The extension of a path's file name; the whole name when it has no dot. */
export const getFileSuffixByPathCid = (path: string) => getFileName(path).split('.').pop()!;

const usedNames = new Set<string>();

/** A unique file name made of the time and a random number. */
export function getUnusedName() {
  let name;
  do name = `${Date.now()}_${Math.floor(Math.random() * 1000)}`;
  while (usedNames.has(name));
  usedNames.add(name);
  return name;
}

/** A unique file name with the extension of `path`. */
export const getFileNameByPath = (path: string) => `${getUnusedName()}.${getFileSuffixByPathCid(path)}`;
