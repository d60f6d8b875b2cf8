import { Alert, Toast } from '#/components';
import { getDelayering, type Move, type Renaming, type SortType } from '#/features/cloudFiles';
import { attempt } from '#/net/attempt';
import type { NetworkDiskFile } from '#/net/contract/cloud';
import { deleteCloudFile, updateCloudFile } from '#/net/endpoints/cloud';
import { currentLogin } from '#/net/session';
import { showsChange, withLookup } from '#/net/withLookup';
import { reportError } from '#/platform/reportError';
import { readFiles, reduxCloudFiles } from '#/store/slices/omuReducer';
import { useAppDispatch } from '#/store/store';
import { quietly } from '#/utils/notices';

interface Change {
  /** The action in messages to the user. */
  name: string;
  request: () => Promise<object>;
  /** Finds the change in the reloaded drive, in case the response was lost. */
  isMade: (entries: NetworkDiskFile[]) => boolean;
  reloadOwnList?: () => void;
}

const updateOf = (body: Renaming | Move) => ({
  request: () => updateCloudFile({ body }),
  isMade: (entries: NetworkDiskFile[]) =>
    body.NetworkDiskFiles.every((changed) => entries.some((entry) => showsChange<NetworkDiskFile>(entry, changed))),
});

/**
 * Changes entries on the server, reloads the drive and shows the result as a toast. Screens that do not read their list
 * from the store pass `reloadOwnList`, which is called after files were renamed or deleted.
 */
export function useFileChanges(reloadOwnList?: () => void) {
  const dispatch = useAppDispatch();

  /** Shows the success at once if the screen reloads its own list, otherwise when the drive has been reloaded. */
  const change = ({ name, request, isMade, reloadOwnList }: Change) =>
    Toast.showLoadingWhile(async () => {
      const login = currentLogin();
      async function look() {
        const { value } = await dispatch(reduxCloudFiles());
        return isMade(getDelayering(readFiles(value.NetworkDiskFiles)));
      }
      const done = await attempt(() => withLookup(request, look), `${name}失敗，請稍後再試`);
      // Reloads the drive even after an error, because the files may have been changed on another device.
      const reloading = quietly(() => dispatch(reduxCloudFiles())).then(() => true, reportError);
      if (!done) return;
      reloadOwnList?.();
      if (reloadOwnList || (await reloading)) Toast.showSuccess(`${name}成功`);
      else if (login.isCurrent()) Toast.showError(`${name}成功，列表加載失敗，請稍後再試`);
    });

  return {
    sort: (order: SortType) =>
      Toast.showLoadingWhile(async () => {
        const load = () => dispatch(reduxCloudFiles({ body: { SortType: order } }));
        if (await attempt(load, '加載失敗，請稍後再試')) Toast.showSuccess('已經重新排序');
      }),
    rename: (body: Renaming) => change({ name: '重命名', ...updateOf(body), reloadOwnList }),
    // A list that is not read from the store holds files of all folders, so a move does not change it.
    move: (body: Move) => change({ name: '移動', ...updateOf(body) }),
    remove: (body: { IDs: number[] }) =>
      Alert.alert('溫馨提示', '刪除後Kestro雲盤將不在保留改文件，確認刪除？', [
        { text: '取消', style: 'cancel' },
        {
          text: '確認',
          onPress: () =>
            change({
              name: '刪除',
              request: () => deleteCloudFile({ body }),
              isMade: (entries) => !entries.some(({ ID }) => body.IDs.includes(ID)),
              reloadOwnList,
            }),
        },
      ]),
  };
}
