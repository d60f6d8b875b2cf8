import { useEffect } from 'react';
import { Icon, PageView, PressView } from '#/components';
import { downloadCloudFile, getDelayering, previewFile } from '#/features/cloudFiles';
import { useParams, useStackNavigation } from '#/navigation';
import type { NetworkDiskFile } from '#/net/contract/cloud';
import { useCloudFiles, useCloudInfo } from '#/store/selectors';
import { openCloudFolder } from '#/store/slices/omuReducer';
import { useAppDispatch, useAppSelector } from '#/store/store';
import { useBackKey } from '#/utils/hooks/useBackKey';
import { CloudHeader } from '../components/CloudHeader';
import { CloudFileList } from './CloudFileList';
import { useFileChanges } from './useFileChanges';
import { useSelection } from './useSelection';

/** Browses the user's folders. Uploads go to the open folder. */
export default function CloudFilesScreen() {
  const navigation = useStackNavigation();
  const dispatch = useAppDispatch();
  const params = useParams('CloudFiles');
  const cloudFiles = useCloudFiles();
  const cloudInfo = useCloudInfo();
  const cloudPageId = useAppSelector(({ omuReducer }) => omuReducer.cloudPageId);
  const openFolder = (id: number) => dispatch(openCloudFolder(id));
  // Depends on the whole `params`, because opening the same folder anew has to show it again.
  useEffect(() => {
    if (params?.id !== undefined) dispatch(openCloudFolder(params.id));
  }, [dispatch, params]);

  const entries = getDelayering(cloudFiles);
  const folder = entries.find(({ ID }) => ID === cloudPageId);
  const rows = entries.filter(({ ParentID }) => ParentID === cloudPageId);
  // Back opens the parent folder. `useSelection` registers its handler later, so back first ends the selection mode.
  useBackKey(() => {
    if (folder) openFolder(folder.ParentID);
    return folder !== undefined;
  });
  const selection = useSelection(rows);
  const changes = useFileChanges();

  // Both functions return their promises, so that the pressed button is disabled until they have ended.
  const open = (entry: NetworkDiskFile) =>
    entry.FileType === 'folder' ? openFolder(entry.ID) : cloudInfo && previewFile(navigation, cloudInfo, entry);
  const download = ([entry]: NetworkDiskFile[]) => entry && cloudInfo && downloadCloudFile(cloudInfo, entry);

  return (
    <PageView isWhite headerHide>
      <CloudHeader
        bgColor="#fff"
        title={folder?.Name ?? '我的文件'}
        mask={selection.isSelecting}
        leftComponent={folder && (() => <UpButton onPress={() => openFolder(folder.ParentID)} />)}
      />
      <CloudFileList
        folder={cloudPageId}
        data={rows}
        isLoading={!cloudInfo}
        selection={selection}
        onOpen={open}
        onChangeSort={changes.sort}
        onChangeReName={changes.rename}
        onChangeMove={changes.move}
        onChangeDelete={changes.remove}
        onConfirmDownLoad={download}
      />
    </PageView>
  );
}

const UpButton = ({ onPress }: { onPress: () => void }) => (
  <PressView accessibilityLabel="返回上級" hitSlop={12} onPress={onPress}>
    <Icon name="back" size={20} color="#333" />
  </PressView>
);
