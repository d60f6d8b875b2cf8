import { copyFile, deleteFile, folders, getFileName, measureFile } from '#/platform/files/files';
import { reportError, settleAll } from '#/platform/reportError';

/** Matches the addresses of files in a draft's JSON, but not a text that only mentions one. */
export const FILE_ADDRESSES = /"(file:\/\/\/[^"\\]+)"/g;

const filesIn = (text: string) => new Set([...text.matchAll(FILE_ADDRESSES)].map(([, address]) => address!));

/**
 * Copies a draft's files to permanent storage, since the system deletes the picker's temporary files. Returns the draft
 * with their new addresses; if copying fails, the old address is kept.
 */
export async function keepFiles<Draft extends object>(draft: Draft): Promise<Draft> {
  let text = JSON.stringify(draft);
  for (const address of filesIn(text)) {
    const copy = folders.drafts + getFileName(address);
    if (copy === address) continue;
    const size = await measureFile(address);
    const copied = await measureFile(copy);
    // A copy of another size is incomplete, as the app was closed while copying. Without an original, any copy counts.
    const isWhole = size === undefined ? copied !== undefined : copied === size;
    const isKept = isWhole || (await copyFile(address, copy).then(() => true, reportError));
    if (isKept) text = text.replaceAll(address, copy);
  }
  return JSON.parse(text);
}

/** Updates file paths in stored drafts: on iOS the path of the app's folders changes with each update of the app. */
export const updatePaths = (drafts: string) =>
  drafts.replace(FILE_ADDRESSES, (quoted) => quoted.replace(/file:.*\/drafts\//, folders.drafts));

/** Deletes copied files that are no longer used by any draft. */
export function dropFiles(former: object, current: object) {
  const needed = filesIn(JSON.stringify(current));
  const gone = [...filesIn(JSON.stringify(former))].filter(
    (file) => file.startsWith(folders.drafts) && !needed.has(file),
  );
  return settleAll(gone.map(deleteFile));
}
