import { deleteFile, getFileName } from '#/platform/files/files';
import { reportError } from '#/platform/reportError';
import { getLocalPath } from '#/platform/files/localPath';

/** Deletes local files; missing ones and errors are ignored. */
export async function deleteFiles(paths: string[] = []) {
  for (const path of paths) await deleteFile(getLocalPath(path)).catch(reportError);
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

/** Limit of the random numbers in file names. Large, as users share folders and may upload in the same millisecond. */
const RANDOM_NAMES = 1e12;

/** A unique file name made of the time and a random number. */
export const getUnusedName = () => `${Date.now()}_${Math.floor(Math.random() * RANDOM_NAMES)}`;

/** A unique file name with the extension of `path`. */
export const getFileNameByPath = (path: string) => `${getUnusedName()}.${getFileSuffixByPathCid(path)}`;
