import { useEffect, useReducer, useRef, useState } from 'react';
import { buildConfig } from '#/config/buildConfig';
import { useIsVip } from '#/features/account';
import { getDelayering, loadCloudFiles } from '#/features/cloudFiles';
import { getSysConfigValueByKey } from '#/features/sysConfig';
import { HiddenPage, type PagePost } from '#/features/webPage';
import type { NetworkDiskFile } from '#/net/contract/cloud';
import { createCloudFile } from '#/net/endpoints/cloud';
import { expectSuccess } from '#/net/returnCodes';
import { showsChange } from '#/net/withLookup';
import { useNetworkType } from '#/platform/connections/network';
import { openFile } from '#/platform/files/files';
import { useIsActiveTab } from '#/platform/lifecycle/activeTab';
import { onAppState } from '#/platform/lifecycle/appState';
import { waitForIdle } from '#/platform/lifecycle/idle';
import { reportError } from '#/platform/reportError';
import { isSignedIn, useIsShopLogin } from '#/store/logins';
import { useCloudInfo, useUserInfo } from '#/store/selectors';
import { reduxCloudFiles } from '#/store/slices/omuReducer';
import { store, useAppSelector } from '#/store/store';
import { notices, quietly } from '#/utils/notices';
import { runUploads } from './runUploads';
import { shared } from './shared';
import { type EngineDependencies, UploadEngine } from './UploadEngine';
import { uploadLists } from './uploadLists';

const MEBIBYTE = 1024 ** 2;
const DEFAULT_MEBIBYTES = 30;

/** Maximum wait for idle time in ms. It is so long that uploads do not slow down scrolling on weak phones. */
const LONGEST_PAUSE = 200;

const loadDrive = () => quietly(() => store.dispatch(reduxCloudFiles()));

/** Reloads the drive after uploads. Several share one reload, since a large drive blocks the app while it is parsed. */
const driveReload = shared(() => {
  if (isSignedIn()) loadDrive().catch(reportError);
});

const getDriveFiles = () => getDelayering(store.getState().omuReducer.cloudFiles);

/** Undefined if an upload's target folder was deleted meanwhile; the file then goes to the root. */
const findFolderId = (id?: number) => getDriveFiles().find(({ ID }) => ID === id)?.ID;

/** Connects the upload engine to the store, the services and the phone's files. */
const engineDependencies: Omit<EngineDependencies, 'reopenPage'> = {
  lists: uploadLists,
  openFile,
  getKeys: () => store.getState().omuReducer.cloudInfo,
  getPartSize: () => Math.round((Number(getSysConfigValueByKey('cloudFileSize')) || DEFAULT_MEBIBYTES) * MEBIBYTE),
  drive: {
    async register(entry) {
      const ParentID = findFolderId(entry.ParentID);
      expectSuccess(await createCloudFile({ body: { NetworkDiskFiles: [{ ...entry, ParentID }] } }));
      // The reload waits for further files, but not after the last one, which is still in the list.
      driveReload.soon();
      if (uploadLists.get().uploading.length <= 1) driveReload.now();
    },
    async has({ SignURL, Name, Thumbnail, ParentID }) {
      await loadDrive();
      // Files with equal content have the same address, so the folder is compared, too; 0 is the root.
      const registered = { SignURL, Name, Thumbnail, ParentID: findFolderId(ParentID) ?? 0 };
      return getDriveFiles().some((file) => showsChange<NetworkDiskFile>(file, registered));
    },
  },
  pause: () => waitForIdle(LONGEST_PAUSE),
  onUnsupported: () => notices.showInfo('當前系統不支持IPFS網絡'),
};

/** The company's web page that stores uploaded files. */
const PAGE = `${buildConfig.H5_PREFIX_TT}/rncid2`;

/** Uploads picked files to the cloud drive in the background, independent of the current screen. */
export function CloudUploadEngine() {
  const userId = useUserInfo().ID;
  const isActiveTab = useIsActiveTab();
  return isActiveTab && userId !== undefined && <UserUploads key={userId} userId={userId} />;
}

/** Retries failed uploads once the network changes, membership or a deletion gives more space, or the app returns. */
function useRetries(engine: UploadEngine, networkType: string) {
  const isVip = useIsVip();
  const used = useCloudInfo()?.AllSize ?? 0;
  const usedBefore = useRef(used);
  useEffect(() => engine.retry(), [engine, networkType, isVip]);
  useEffect(() => {
    if (used < usedBefore.current) engine.retry();
    usedBefore.current = used;
  }, [engine, used]);
  useEffect(() => onAppState((state) => state === 'active' && engine.retry()), [engine]);
}

function UserUploads({ userId }: { userId: number }) {
  const isShopLogin = useIsShopLogin();
  const networkType = useNetworkType();
  const isDriveLoaded = useCloudInfo() !== undefined;
  const needsPage = useAppSelector(
    ({ omuReducer }) => !!omuReducer.cloudFilesUploading?.some(({ hasFailed }) => !hasFailed),
  );
  const [pageNumber, reopenPage] = useReducer((count: number) => count + 1, 0);
  const [engine] = useState(() => new UploadEngine({ ...engineDependencies, reopenPage }));

  useEffect(() => runUploads(engine, userId), [engine, userId]);
  useEffect(() => {
    if (isDriveLoaded) engine.proceed();
    // Not before the network is known, as its change sends the request again.
    else if (isShopLogin && networkType !== 'unknown')
      quietly(() => store.dispatch(loadCloudFiles(networkType))).catch(reportError);
  }, [engine, isShopLogin, isDriveLoaded, networkType]);
  useRetries(engine, networkType);

  if (!needsPage || networkType === 'none') return null;
  return (
    // The hidden page is replaced when the engine asks for it, and when the network changes, since after a lost
    // connection it may never answer.
    <HiddenPage
      key={networkType + pageNumber}
      uri={PAGE}
      onConnect={(post?: PagePost) => engine.connect(post)}
      onMessage={(command, payload) => {
        if (command === 'onCid' && payload) engine.handleOnCid(payload);
      }}
    />
  );
}
