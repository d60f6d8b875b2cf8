import { Toast } from '#/components';
import { attempt } from '#/net/attempt';
import type { NetworkDiskFile } from '#/net/contract/cloud';
import { createCloudFile } from '#/net/endpoints/cloud';
import { expectSuccess } from '#/net/returnCodes';
import { reportError } from '#/platform/reportError';
import { reduxCloudFiles } from '#/store/slices/omuReducer';
import { useAppDispatch } from '#/store/store';

/**
 * Returns a function that creates a folder, by default in the root, and reloads the drive. It resolves with the
 * service's answer, or undefined after an error.
 */
export function useCreateFolder() {
  const dispatch = useAppDispatch();
  return async (Name: string, place?: Pick<NetworkDiskFile, 'ParentID' | 'Level'>) => {
    const folder = { Name, FileType: 'folder', ...place } as const;
    const request = () =>
      createCloudFile({ body: { NetworkDiskFiles: [folder] }, showError: false }).then(expectSuccess);
    const done = await Toast.showLoadingWhile(() => attempt(request, '新建失敗，請稍後再試'));
    // The drive is reloaded even after an error, as the folder may exist although the answer was lost.
    dispatch(reduxCloudFiles()).catch(reportError);
    return done?.answer;
  };
}
