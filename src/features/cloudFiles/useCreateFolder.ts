import { useState } from 'react';
import { attempt } from '#/net/attempt';
import { createCloudFile } from '#/net/endpoints/cloud';
import { isSuccess } from '#/net/returnCodes';
import { ignoreError } from '#/platform/ignoreError';
import { reduxCloudFiles } from '#/store/actions/cloud';
import { useAppDispatch } from '#/store/store';

interface ParentFolder {
  id: number;
  level: number;
}

/** Creates a folder, then reloads the drive. While one is being created, further calls do nothing. */
export function useCreateFolder() {
  const dispatch = useAppDispatch();
  const [isCreating, setCreating] = useState(false);

  async function createFolder(Name: string, parent: ParentFolder) {
    if (isCreating) return;
    setCreating(true);
    const folder = { Name, ParentID: parent.id, FileType: 'folder', Level: parent.level + 1 } as const;
    const done = await attempt(() => createCloudFile({ body: { NetworkDiskFiles: [folder] } }), '新建失敗，請稍後再試');
    setCreating(false);
    // Even after an error: the folder may exist and only the answer was lost.
    dispatch(reduxCloudFiles()).catch(ignoreError);
    return isSuccess(done?.answer) ? done.answer.IDs?.[0] : undefined;
  }
  return { createFolder, isCreating };
}
