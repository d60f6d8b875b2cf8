import { toHttps } from '#/platform/connections/toHttps';
import { deleteFile, folders, getFileName, writeText } from '#/platform/files/files';
import { getLocalPath } from '#/platform/files/localPath';
import { randomUUID } from '#/platform/files/randomUUID';
import { reportError } from '#/platform/reportError';

/** Deletes local files; missing ones are skipped, and errors only reported. */
export async function deleteFiles(paths: string[] = []) {
  for (const path of paths) await deleteFile(getLocalPath(path)).catch(reportError);
}

/** Writes a text file named "first_second.txt" to the downloads folder; resolves with its address. */
export async function saveToLocalPath(first: number | string, second: number | string, text: string) {
  const address = folders.downloads + encodeURIComponent(`${first}_${second}.txt`);
  await writeText(address, text);
  return address;
}

/** Loads a file into memory, without the headers of the app's clients. */
export async function urlToFile(address: string) {
  const answer = await fetch(toHttps(address));
  if (!answer.ok) throw new Error(`HTTP ${answer.status}`);
  return answer.blob();
}

const kinds = [
  ['image', /image/],
  // iPhones may name the type "public.movie".
  ['video', /video|movie/],
  ['audio', /audio/],
] as const;

/** The kind of media for a MIME type. */
export const getFileMime = (type?: string) => kinds.find(([, pattern]) => pattern.test(type ?? ''))?.[0] ?? 'file';

/** The extension of a path's file name; the whole name when it has no dot. */
export const getFileSuffixByPathCid = (path: string) => getFileName(path).split('.').pop()!;

/** A unique file name with the extension of `path`. Random, since whoever knows the name can read the upload. */
export const getFileNameByPath = (path: string) => `${randomUUID()}.${getFileSuffixByPathCid(path)}`;
