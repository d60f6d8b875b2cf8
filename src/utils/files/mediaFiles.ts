import { deleteFile, getFileName } from '#/platform/files/files';
import { getLocalPath } from '#/platform/files/localPath';
import { randomUUID } from '#/platform/files/randomUUID';
import { reportError } from '#/platform/reportError';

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

/** A unique file name with the extension of `path`. Nobody can guess it, as whoever knows it can read the upload. */
export const getFileNameByPath = (path: string) => `${randomUUID()}.${getFileSuffixByPathCid(path)}`;
