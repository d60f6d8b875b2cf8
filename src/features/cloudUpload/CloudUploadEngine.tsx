import { useEffect, useState } from 'react';
import { buildConfig } from '#/config/buildConfig';
import { HiddenPage, type PagePost } from '#/features/webPage';
import { useNetworkType } from '#/platform/connections/network';
import { reportError } from '#/platform/reportError';
import { useIsActiveTab } from '#/platform/lifecycle/activeTab';
import { onAppState } from '#/platform/lifecycle/appState';
import { reduxCloudFiles } from '#/store/slices/omuReducer';
import { useIsShopLogin } from '#/store/logins';
import { useCloudInfo, useUserInfo } from '#/store/selectors';
import { useAppDispatch, useAppSelector } from '#/store/store';
import { runUploads } from './runUploads';
import { engineDependencies } from './engineDependencies';
import { UploadEngine } from './UploadEngine';

/** The company's web page that stores uploaded files. */
const PAGE = `${buildConfig.H5_PREFIX_TT}/rncid2`;

/** Uploads picked files to the cloud drive in the background, independent of the current screen. */
export function CloudUploadEngine() {
  const userId = useUserInfo().ID;
  const isActiveTab = useIsActiveTab();
  return isActiveTab && userId !== undefined && <UserUploads key={userId} userId={userId} />;
}

function UserUploads({ userId }: { userId: number }) {
  const dispatch = useAppDispatch();
  const isLogin = useIsShopLogin();
  const networkType = useNetworkType();
  const isKnown = useCloudInfo() !== undefined;
  const isWanted = useAppSelector(({ omuReducer }) => !!omuReducer.cloudFilesUploading?.length);
  const [engine] = useState(() => new UploadEngine(engineDependencies));

  useEffect(() => runUploads(engine, userId), [engine, userId]);
  useEffect(() => {
    if (isKnown) engine.proceed();
    else if (isLogin) dispatch(reduxCloudFiles()).catch(reportError);
  }, [engine, dispatch, isLogin, isKnown, networkType]);
  useEffect(() => engine.retry(), [engine, networkType]);
  useEffect(() => onAppState((state) => void (state === 'active' && engine.retry())), [engine]);

  if (!isWanted || networkType === 'none') return null;
  return (
    // The hidden page is replaced when the network changes, since after a lost connection it may never answer.
    <HiddenPage
      key={networkType}
      uri={PAGE}
      onConnect={(post?: PagePost) => engine.connect(post)}
      onMessage={(command, payload) => {
        if (command === 'onCid' && payload) engine.handleOnCid(payload);
      }}
    />
  );
}
