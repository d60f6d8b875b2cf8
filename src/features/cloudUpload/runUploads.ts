import type { CloudUploadFile } from '#/net/contract/cloud';
import { deleteFile } from '#/platform/files/files';
import { ignoreError } from '#/platform/ignoreError';
import { onEvent } from '#/platform/lifecycle/events';
import { beforeLoginEnds } from '#/store/logins';
import type { UploadEngine } from './UploadEngine';
import { keepFile, restoreLists, storeLists } from './uploadLists';

/** A file as the upload sheet sends it. How it is stored was chosen before, in events of their own. */
export type PickedFile = Omit<CloudUploadFile, 'saveDay' | 'encodeType'>;

/** In ms: the app's start must not wait for the uploads. */
const RESTORE_AFTER = 5000;

/** Gives an engine the user's files of earlier runs, then the newly picked ones. Returns the call that stops it. */
export function runUploads(engine: UploadEngine, userId: number) {
  let isOver = false;
  const choice: Pick<CloudUploadFile, 'saveDay' | 'encodeType'> = { saveDay: 180, encodeType: 1 };

  async function restore() {
    const lists = await restoreLists(userId);
    if (isOver) return;
    ends.push(storeLists());
    engine.resume(lists);
  }
  async function takeOver(files: CloudUploadFile[]) {
    for (const file of files) {
      if (isOver) return;
      const kept = await keepFile(file);
      if (isOver) return void deleteFile(kept.path).catch(ignoreError);
      engine.add([kept]);
    }
  }

  let tasks = new Promise((resolve) => setTimeout(resolve, RESTORE_AFTER))
    .then(() => (isOver ? undefined : restore()))
    .catch(ignoreError);
  function end() {
    isOver = true;
    engine.stop();
    ends.splice(0).forEach((stop) => stop());
  }
  const ends = [
    onEvent('CLOUD_UPLOAD_SAVE_DAY_EVENT', ({ value }) => void (choice.saveDay = value)),
    onEvent('CLOUD_UPLOAD_ENCODE_TYPE_EVENT', ({ value }) => void (choice.encodeType = value)),
    onEvent('CLOUD_UPLOAD_SOURCE_EVENT', (files) => {
      const stamped = files.map((file) => ({ ...choice, ...(file as PickedFile) }));
      tasks = tasks.then(() => takeOver(stamped)).catch(ignoreError);
    }),
    beforeLoginEnds(end),
  ];
  return end;
}
