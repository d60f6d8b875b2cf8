import type { CloudUploadFile, CloudUploadPart } from '#/net/contract/cloud';
import { deleteFile, deleteFolder, folders, moveFile } from '#/platform/files/files';
import { LARGEST_ENTRY } from '#/platform/files/storage';
import { getAppState, onAppState } from '#/platform/lifecycle/appState';
import { reportError } from '#/platform/reportError';
import { taskQueue } from '#/platform/taskQueue';
import { appStorage } from '#/store/appStorage';
import { reduxCloudFilesFinish, reduxCloudFilesParts, reduxCloudFilesUploading } from '#/store/slices/omuReducer';
import { store } from '#/store/store';
import { CLOUD_FINISH_KEY, CLOUD_OWNER_KEY, CLOUD_PARTS_KEY, CLOUD_UPLOADING_KEY } from '#/utils/constants';
import { parseArray } from '#/utils/text/json';
import { shared } from './shared';
import type { UploadLists } from './UploadEngine';

/** Moves a picked file to the folder for uploads. If that fails, as on a full disk, it stays where it is. */
export async function keepFile(file: CloudUploadFile) {
  const path = folders.uploads + file.id;
  const isKept = await moveFile(file.path, path).then(() => true, reportError);
  return isKept ? { ...file, path } : file;
}

export const uploadLists = {
  get(): UploadLists {
    const { cloudFilesUploading, cloudFilesParts, cloudFilesFinish } = store.getState().omuReducer;
    return { uploading: cloudFilesUploading ?? [], parts: cloudFilesParts ?? [], finished: cloudFilesFinish ?? [] };
  },
  set({ uploading, parts, finished }: Partial<UploadLists>) {
    if (finished) store.dispatch(reduxCloudFilesFinish(finished));
    if (uploading) store.dispatch(reduxCloudFilesUploading(uploading));
    if (parts) store.dispatch(reduxCloudFilesParts(parts));
  },
};

/** The files first: if the app ends in between, parts without a file do no harm; a file without parts is sent again. */
const ENTRIES = [
  ['cloudFilesUploading', CLOUD_UPLOADING_KEY],
  ['cloudFilesParts', CLOUD_PARTS_KEY],
] as const;

const read = async <Entry>(key: string) =>
  parseArray<Entry>((await appStorage.getItem(key).catch(reportError)) ?? undefined);

/** Deletes uploads of another or an unknown user, which must not go into this user's drive. */
async function dropForeignUploads(userId: number) {
  const owner = String(userId);
  if ((await appStorage.getItem(CLOUD_OWNER_KEY).catch(reportError)) === owner) return;
  await deleteFolder(folders.uploads).catch(reportError);
  await Promise.all([CLOUD_FINISH_KEY, CLOUD_UPLOADING_KEY, CLOUD_PARTS_KEY].map(appStorage.removeItem));
  await appStorage.setItem(CLOUD_OWNER_KEY, owner);
}

export async function restoreLists(userId: number) {
  await dropForeignUploads(userId);
  const uploading = await read<CloudUploadFile>(CLOUD_UPLOADING_KEY);
  const parts = await read<CloudUploadPart>(CLOUD_PARTS_KEY);
  const finished = await read<CloudUploadFile>(CLOUD_FINISH_KEY);
  // On iOS the path of the app's folders changes with each update of the app.
  const found = uploading.map((file) => ({ ...file, path: file.path.replace(/^file:.*\/uploads\//, folders.uploads) }));
  return { uploading: found, parts, finished };
}

/** The newest files as a JSON list, as many as fit into the entry. */
function writeNewest(finished: CloudUploadFile[]) {
  const encoder = new TextEncoder();
  const texts: string[] = [];
  let room = LARGEST_ENTRY;
  for (const file of finished) {
    const text = JSON.stringify(file);
    room -= encoder.encode(text).length + 1;
    if (room <= 0) break;
    texts.push(text);
  }
  return `[${texts.join()}]`;
}

/**
 * Saves the upload lists at each change, and deletes files no longer needed, until the returned function is called.
 *
 * The finished files may be thousands, so several changes of them are saved together. A crash before that costs only
 * lines in their list: the files themselves are in the drive.
 */
export function storeLists() {
  let former = store.getState().omuReducer;
  const enqueue = taskQueue();
  // Does not wait for the other writes, since a page that closes has no time for that.
  const saveFinished = shared(() => {
    appStorage.setItem(CLOUD_FINISH_KEY, writeNewest(uploadLists.get().finished)).catch(reportError);
  });

  const unsubscribe = store.subscribe(() => {
    const current = store.getState().omuReducer;
    const { cloudFilesUploading: uploading } = current;
    // Without a list the login has ended, which must not empty the stored lists.
    if (current === former || !uploading) return;
    if (current.cloudFilesFinish !== former.cloudFilesFinish) saveFinished.soon();
    // Ends the wait of `soon`: after the last upload no change is expected, and in the background Android stops timers.
    if (!uploading.length || getAppState() === 'background') saveFinished.now();
    for (const [name, key] of ENTRIES) {
      const list = current[name];
      if (list !== former[name]) void enqueue(() => appStorage.setItem(key, JSON.stringify(list ?? [])));
    }
    // Deleted after the lists are written, so that no crash leaves a listed upload without its file.
    const removed = former.cloudFilesUploading?.filter((file) => !uploading.some(({ id }) => id === file.id)) ?? [];
    removed.forEach(({ path }) => void enqueue(() => deleteFile(path)));
    former = current;
  });
  const stopWatching = onAppState(saveFinished.now);
  return () => {
    unsubscribe();
    stopWatching();
    saveFinished.now();
  };
}
