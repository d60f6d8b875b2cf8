import { Toast } from '#/components';
import { attempt } from '#/net/attempt';
import type { NetworkDiskFile } from '#/net/contract/cloud';
import { createCloudFile } from '#/net/endpoints/cloud';
import { expectSuccess } from '#/net/returnCodes';
import { currentLogin } from '#/net/session';
import { showsChange } from '#/net/withLookup';
import { reportError } from '#/platform/reportError';
import { type Deed, sendOnce } from '#/store/deeds';
import { reduxCloudFiles } from '#/store/slices/omuReducer';
import { store } from '#/store/store';
import { quietly } from '#/utils/notices';
import { getDelayering } from './tree';

/**
 * Creates a folder, by default in the root, and reloads the drive. Resolves with undefined after an error, otherwise
 * with `{ id }`, undefined if the service omits it.
 */
export async function createFolder(Name: string, place?: Pick<NetworkDiskFile, 'ParentID' | 'Level'>) {
  const folder = { Name, FileType: 'folder', ...place } as const;
  const deed: Deed<number | undefined> = {
    key: `folder:${JSON.stringify(folder)}`,
    isWork: true,
    before: null,
    async read() {
      await store.dispatch(reduxCloudFiles());
      const created = { Name, FileType: 'folder', ParentID: place?.ParentID ?? 0 } as const;
      const entries = getDelayering(store.getState().omuReducer.cloudFiles);
      return entries.find((entry) => showsChange<NetworkDiskFile>(entry, created))?.ID;
    },
  };
  const login = currentLogin();
  const request = () => createCloudFile({ body: { NetworkDiskFiles: [folder] }, showError: false }).then(expectSuccess);
  const done = await Toast.showLoadingWhile(() => attempt(() => sendOnce(deed, request), '新建失敗，請稍後再試'));
  // The drive is reloaded even after an error, as the folder may exist although the answer was lost.
  quietly(() => store.dispatch(reduxCloudFiles())).catch((failure: unknown) => {
    // Without this message, users who do not see the new folder would create it again.
    if (done && login.isCurrent()) Toast.showError('文件夾已新建，列表加載失敗，請稍後再試');
    reportError(failure);
  });
  if (!done) return undefined;
  const result = done.answer;
  // The `proof` of an earlier attempt is the ID that `read` has found.
  return { id: 'answer' in result ? result.answer.IDs?.[0] : result.earlier.proof };
}
