import { copyFile, deleteFile, folders, getFileName, measureFile } from '#/platform/files/files';
import { ignoreError, ignoreErrors } from '#/platform/ignoreError';

/** Files of drafts are kept here, because the system deletes the picker's temporary ones. */
const FOLDER = `${folders.documents}drafts/`;

const filesIn = (text: string) => new Set([...text.matchAll(/"(file:[^"]+)"/g)].map(([, address]) => address!));

/** The same draft with copies of its files, which stay. One that cannot be copied is named as before. */
export async function keepFiles<Draft extends object>(draft: Draft): Promise<Draft> {
  let text = JSON.stringify(draft);
  for (const address of filesIn(text)) {
    const copy = FOLDER + getFileName(address);
    if (copy === address) continue;
    const isKept =
      (await measureFile(copy)) !== undefined || (await copyFile(address, copy).then(() => true, ignoreError));
    if (isKept) text = text.replaceAll(address, copy);
  }
  return JSON.parse(text);
}

/** On iOS the path of the app's folders changes with each update. */
export const findFiles = (drafts: string) => drafts.replace(/file:[^"]*\/drafts\//g, FOLDER);

/** Deletes the kept files that only the former drafts name. */
export function dropFiles(former: object, current: object) {
  const needed = filesIn(JSON.stringify(current));
  const gone = [...filesIn(JSON.stringify(former))].filter((file) => file.startsWith(FOLDER) && !needed.has(file));
  return ignoreErrors(gone.map(deleteFile));
}
