import { getDelayering } from '#/features/cloudFiles';
import { getSysConfigValueByKey } from '#/features/sysConfig';
import { createCloudFile } from '#/net/endpoints/cloud';
import { expectSuccess } from '#/net/returnCodes';
import { openFile } from '#/platform/files/files';
import { reportError } from '#/platform/reportError';
import { waitForIdle } from '#/platform/lifecycle/idle';
import { reduxCloudFiles } from '#/store/slices/omuReducer';
import { store } from '#/store/store';
import { notices } from '#/utils/notices';
import type { EngineDependencies } from './UploadEngine';
import { uploadLists } from './uploadLists';

const MEBIBYTE = 1024 ** 2;
const DEFAULT_PART_SIZE = 30;

/** Maximum pause in ms. On slow phones uploads nearly stop while the user scrolls. */
const LONGEST_PAUSE = 200;

/** Connects the upload engine to the store, the services and the phone's files. */
export const engineDependencies: EngineDependencies = {
  lists: uploadLists,
  openFile,
  getKeys: () => store.getState().omuReducer.cloudInfo,
  getPartSize: () => Math.round((Number(getSysConfigValueByKey('cloudFileSize')) || DEFAULT_PART_SIZE) * MEBIBYTE),
  drive: {
    async register(entry) {
      // If the target folder was deleted meanwhile, the file goes to the root, where it is visible.
      const isThere = getDelayering(store.getState().omuReducer.cloudFiles).some(({ ID }) => ID === entry.ParentID);
      const ParentID = isThere ? entry.ParentID : undefined;
      expectSuccess(await createCloudFile({ body: { NetworkDiskFiles: [{ ...entry, ParentID }] } }));
      store.dispatch(reduxCloudFiles()).catch(reportError);
    },
    async has({ SignURL, Name, Thumbnail }) {
      await store.dispatch(reduxCloudFiles());
      return getDelayering(store.getState().omuReducer.cloudFiles).some(
        (file) => file.SignURL === SignURL && file.Name === Name && file.Thumbnail === Thumbnail,
      );
    },
  },
  pause: () => waitForIdle(LONGEST_PAUSE),
  onUnsupported: () => notices.showInfo('當前系統不支持IPFS網絡'),
};
