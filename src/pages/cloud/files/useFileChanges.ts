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
  /** Reloads a list that is not read from the store. */
  reloadOwnList?: () => void;
}

/**
 * Changes entries on the server, reloads the drive and shows the result as a toast. Screens that do not read their list
 * from the store pass `reloadList`, which is called after files were renamed or deleted.
 */
export function useFileChanges(reloadList?: () => void) {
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
      const reloading = quietly(() => dispatch(reduxCloudFiles())).catch(reportError);
      if (!done) return;
      reloadOwnList?.();
      if (reloadOwnList || (await reloading)) Toast.showSuccess(`${name}成功`);
      else if (login.isCurrent()) Toast.showError(`${name}成功，列表加載失敗，請稍後再試`);
    });
  const update = (body: Renaming | Move, name: string, reloadOwnList?: () => void) =>
    change({
      name,
      request: () => updateCloudFile({ body }),
      isMade: (entries) =>
        body.NetworkDiskFiles.every((changed) => entries.some((entry) => showsChange<NetworkDiskFile>(entry, changed))),
      reloadOwnList,
    });

  return {
    sort: (SortType: SortType) =>
      Toast.showLoadingWhile(async () => {
        const load = () => dispatch(reduxCloudFiles({ body: { SortType } }));
        if (await attempt(load, '加載失敗，請稍後再試')) Toast.showSuccess('已經重新排序');
      }),
    rename: (body: Renaming) => update(body, '重命名', reloadList),
    // A list that is not read from the store holds files of all folders, so a move does not change it.
    move: (body: Move) => update(body, '移動'),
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
              reloadOwnList: reloadList,
            }),
        },
      ]),
  };
}
