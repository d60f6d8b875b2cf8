import { deleteFile, deleteFolder, folders, moveFile } from '#/platform/files/files';
import { ignoreError } from '#/platform/ignoreError';
import { reduxCloudFilesFinish, reduxCloudFilesParts, reduxCloudFilesUploading } from '#/store/actions/cloud';
import { appStorage } from '#/store/appStorage';
import { store } from '#/store/store';
import { CLOUD_FINISH_KEY, CLOUD_OWNER_KEY, CLOUD_PARTS_KEY, CLOUD_UPLOADING_KEY } from '#/utils/constants';
import { parseArray } from '#/utils/text/json';
import type { CloudUploadFile, CloudUploadPart } from '#/net/contract/cloud';
import type { UploadLists } from './UploadEngine';

/** Files wait here for their upload, since the places that pickers name do not last. */
const FOLDER = `${folders.documents}uploads/`;

/** Moves a picked file to where it outlives the app; where there is no room it stays. */
export async function keepFile(file: CloudUploadFile) {
  const path = FOLDER + file.id;
  const isKept = await moveFile(file.path, path).then(() => true, ignoreError);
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

/** In this order nothing is lost and nothing goes up twice, whenever the app is stopped. */
const ENTRIES = [
  ['cloudFilesFinish', CLOUD_FINISH_KEY],
  ['cloudFilesUploading', CLOUD_UPLOADING_KEY],
  ['cloudFilesParts', CLOUD_PARTS_KEY],
] as const;

const read = async <Entry>(key: string) =>
  parseArray<Entry>((await appStorage.getItem(key).catch(ignoreError)) ?? undefined);

/** Another user's files must not get into this one's drive. */
async function dropForeignUploads(userId: number) {
  const owner = String(userId);
  if ((await appStorage.getItem(CLOUD_OWNER_KEY).catch(ignoreError)) === owner) return;
  await deleteFolder(FOLDER).catch(ignoreError);
  await Promise.all(ENTRIES.map(([, key]) => appStorage.removeItem(key)));
  await appStorage.setItem(CLOUD_OWNER_KEY, owner);
}

/** Brings the lists of the user back from the phone. */
export async function restoreLists(userId: number) {
  await dropForeignUploads(userId);
  const uploading = await read<CloudUploadFile>(CLOUD_UPLOADING_KEY);
  const [parts, finished] = [
    await read<CloudUploadPart>(CLOUD_PARTS_KEY),
    await read<CloudUploadFile>(CLOUD_FINISH_KEY),
  ];
  // An iPhone gives the app's folders new places with each update.
  const found = uploading.map((file) => ({ ...file, path: file.path.replace(/^file:.*\/uploads\//, FOLDER) }));
  return { uploading: found, parts, finished };
}

/** Keeps the lists on the phone, and the files themselves for as long as they wait. Answers the call that ends this. */
export function storeLists() {
  let written = store.getState().omuReducer;
  let writing: Promise<unknown> = Promise.resolve();
  const then = (task: () => Promise<unknown>) => void (writing = writing.then(task).catch(ignoreError));

  return store.subscribe(() => {
    const current = store.getState().omuReducer;
    // The end of a login takes the lists from the store alone.
    const { cloudFilesUploading: waiting } = current;
    if (current === written || !waiting) return;
    for (const [name, key] of ENTRIES) {
      const list = current[name];
      if (list !== written[name]) then(() => appStorage.setItem(key, JSON.stringify(list ?? [])));
    }
    const gone = written.cloudFilesUploading?.filter((file) => !waiting.some(({ id }) => id === file.id)) ?? [];
    gone.forEach(({ path }) => then(() => deleteFile(path)));
    written = current;
  });
}
