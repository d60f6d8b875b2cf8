import { useEffect, useEffectEvent, useState } from 'react';
import { PageView } from '#/components';
import { CloudCreateFolderModal, createFolder } from '#/features/cloudFiles';
import { useCloudFiles } from '#/store/selectors';
import { emitEvent, onEvent } from '#/utils/appEvents';
import { CloudHeader } from '../components/CloudHeader';
import { useCloudTabs } from '../tabs';
import { CloudTransmitList } from './CloudTransmitList';
import { CloudUploadSheet, DEFAULTS } from './CloudUploadSheet';

const emitSaveDay = (value: number) => emitEvent('CLOUD_UPLOAD_SAVE_DAY_EVENT', { value });
const emitEncodeType = (value: 1 | 2) => emitEvent('CLOUD_UPLOAD_ENCODE_TYPE_EVENT', { value });

/** The list of uploads and the sheet that adds files to it. */
export default function CloudTransmitScreen() {
  const tabs = useCloudTabs();
  const [sheet, setSheet] = useState<'upload' | 'folder'>();
  const close = () => setSheet(undefined);
  const rootEntries = useCloudFiles();

  const openSheet = useEffectEvent(() => {
    // The event comes after a pause, in which the user may have left.
    if (!tabs.isFocused()) return;
    setSheet('upload');
    // The sheet always opens with the defaults, while the uploader would keep the last choice.
    emitSaveDay(DEFAULTS.saveDay);
    emitEncodeType(DEFAULTS.encodeType);
  });
  useEffect(() => onEvent('CLOUD_UPLOAD_EVENT', () => openSheet()), []);

  async function create(name: string) {
    if (!(await createFolder(name))) return;
    close();
    if (tabs.isFocused()) tabs.navigate('CloudFiles', { id: 0 });
  }

  return (
    <PageView isWhite headerHide>
      <CloudHeader title="上傳列表" />
      <CloudTransmitList />
      <CloudUploadSheet
        isVisible={sheet === 'upload'}
        onClose={close}
        onSaveDay={emitSaveDay}
        onEncodeType={emitEncodeType}
        onSource={(files) => emitEvent('CLOUD_UPLOAD_SOURCE_EVENT', files)}
        onCreate={() => setSheet('folder')}
      />
      <CloudCreateFolderModal
        isVisible={sheet === 'folder'}
        taken={rootEntries.filter(({ FileType }) => FileType === 'folder').map(({ Name }) => Name)}
        onClose={close}
        onConfirm={create}
      />
    </PageView>
  );
}
