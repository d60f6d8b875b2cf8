import { Alert, Toast } from '#/components';
import type { Move, Renaming, SortType } from '#/features/cloudFiles';
import { attempt } from '#/net/attempt';
import { deleteCloudFile, updateCloudFile } from '#/net/endpoints/cloud';
import { expectSuccess } from '#/net/returnCodes';
import { reportError } from '#/platform/reportError';
import { reduxCloudFiles } from '#/store/slices/omuReducer';
import { useAppDispatch } from '#/store/store';

const LOAD_FAILURE = '加載失敗，請稍後再試';

interface FileChanges {
  /** Reloads the screen's list after files were renamed or deleted. Lists that show the drive's own files need none. */
  onRenewed?: () => void;
}

/** Changes entries on the server, reloads the drive and shows the result as a toast. */
export function useFileChanges({ onRenewed }: FileChanges = {}) {
  const dispatch = useAppDispatch();

  async function loadAnew(message: string, body?: { SortType: SortType }) {
    const loaded = await attempt(() => dispatch(body ? reduxCloudFiles({ body }) : reduxCloudFiles()), LOAD_FAILURE);
    if (loaded) Toast.showSuccess(message);
  }
  const change = (request: () => Promise<{ Code?: number }>, name: string, isMove = false) =>
    Toast.showLoadingWhile(async () => {
      const done = await attempt(() => request().then(expectSuccess), `${name}失敗，請稍後再試`);
      if (done && isMove) return loadAnew(`${name}成功`);
      // The drive is reloaded even after an error, as the change may have been made although the answer was lost.
      dispatch(reduxCloudFiles()).catch(reportError);
      if (!done) return;
      onRenewed?.();
      Toast.showSuccess(`${name}成功`);
    });

  return {
    sort: (order: SortType) => Toast.showLoadingWhile(() => loadAnew('已經重新排序', { SortType: order })),
    rename: (body: Renaming) => change(() => updateCloudFile({ body }), '重命名'),
    move: (body: Move) => change(() => updateCloudFile({ body }), '移動', true),
    remove: (body: { IDs: number[] }) =>
      Alert.alert('溫馨提示', '刪除後Kestro雲盤將不在保留改文件，確認刪除？', [
        { text: '取消', style: 'cancel' },
        { text: '確認', onPress: () => change(() => deleteCloudFile({ body }), '刪除') },
      ]),
  };
}
