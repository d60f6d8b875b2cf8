import type { CloudUploadFile } from '#/net/contract/cloud';
import { deleteFile } from '#/platform/files/files';
import { pause } from '#/platform/pause';
import { reportError } from '#/platform/reportError';
import { taskQueue } from '#/platform/taskQueue';
import { beforeLoginEnds } from '#/store/logins';
import { forgetUploads } from '#/store/slices/omuReducer';
import { store } from '#/store/store';
import { onEvent } from '#/utils/appEvents';
import type { UploadEngine } from './UploadEngine';
import { keepFile, restoreLists, storeLists } from './uploadLists';

/** A file as the upload sheet sends it. Encryption and storage time are sent before, in separate events. */
export type PickedFile = Omit<CloudUploadFile, 'saveDay' | 'encodeType' | 'folderId'>;

/**
 * Milliseconds to wait before restoring unfinished uploads, for a quick start of the app. Longer than `HANDOVER` of
 * `activeTab.web.ts`, so that the browser tab just left has stored its own; a pick ends the wait, and may miss some.
 */
const RESTORE_AFTER = 5000;

/** Restores the user's unfinished uploads and adds the files picked from now on. Returns the function that stops it. */
export function runUploads(engine: UploadEngine, userId: number) {
  const cleanups: (() => void)[] = [];
  let isStopped = false;
  // The upload sheet's defaults, in case it was opened before this call.
  let saveDay = 180;
  let encodeType: CloudUploadFile['encodeType'] = 1;

  let endWait = () => {};
  const firstPick = new Promise<void>((resolve) => (endWait = resolve));

  async function restore() {
    await Promise.race([pause(RESTORE_AFTER), firstPick]);
    if (isStopped) return;
    const lists = await restoreLists(userId);
    if (isStopped) return;
    engine.resume(lists);
    // Starts after `resume`, which would otherwise write thousands of finished files back unchanged.
    cleanups.push(storeLists());
  }
  async function add(files: CloudUploadFile[]) {
    for (const file of files) {
      if (isStopped) return;
      const kept = await keepFile(file);
      if (isStopped) return void deleteFile(kept.path).catch(reportError);
      engine.add([kept]);
    }
  }
  function stop() {
    isStopped = true;
    engine.stop();
    // Comes before `forgetUploads`, as the cleanup of `storeLists` saves finished files from the store.
    cleanups.splice(0).forEach((cleanup) => cleanup());
    store.dispatch(forgetUploads());
  }

  // Newly picked files wait until the unfinished uploads are restored.
  const enqueue = taskQueue();
  void enqueue(restore);
  cleanups.push(
    onEvent('CLOUD_UPLOAD_SAVE_DAY_EVENT', ({ value }) => (saveDay = value)),
    onEvent('CLOUD_UPLOAD_ENCODE_TYPE_EVENT', ({ value }) => (encodeType = value)),
    onEvent('CLOUD_UPLOAD_SOURCE_EVENT', (picked) => {
      const folderId = store.getState().omuReducer.cloudPageId;
      const files = (picked as PickedFile[]).map((file) => ({ saveDay, encodeType, folderId, ...file }));
      endWait();
      void enqueue(() => add(files));
    }),
    beforeLoginEnds(stop),
  );
  return stop;
}
