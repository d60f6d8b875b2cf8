import { useEffect } from 'react';
import type { ScreenComponent } from '#/components';
import { buildConfig } from '#/config/buildConfig';
import { addChatListener, catchUp, downloadSoundTips, useUnsentMessages } from '#/features/chat';
import { CloudUploadEngine } from '#/features/cloudUpload';
import { turnScreen } from '#/features/player';
import { NftMintBridge } from '#/features/publishing';
import { setLiveTaskStatus } from '#/features/tasks';
import { frontRoute, navigateByUrl, onLeavingScreen, toPush } from '#/navigation';
import { getStartLink, onLink } from '#/platform/connections/links';
import { useNetworkType } from '#/platform/connections/network';
import { getBatteryLevel } from '#/platform/device/battery';
import { useAppState } from '#/platform/lifecycle/appState';
import { whenIdle } from '#/platform/lifecycle/idle';
import { reportError } from '#/platform/reportError';
import { provideEmojiFont } from '#/platform/views/emojiFont';
import { KeyboardObserver } from '#/platform/views/keyboardViews';
import { watchMouseDrags } from '#/platform/views/mouseDrags';
import { useBeforeLoginEnds, useIsLogin, useViewer } from '#/store/logins';
import { saveBatteryLevel } from '#/store/slices/microReducer';
import { toRestorePublishStatus } from '#/store/slices/publisherReducer';
import { useAppDispatch } from '#/store/store';
import { chatListener } from './chatListeners';
import { tabScreens } from './home/tabScreens';
import { openFromOutside } from './openFromOutside';
import { prepareDevice } from './prepareDevice';
import { homeTabs } from './routes';
import { screens } from './screens';
import { useAccount } from './useAccount';
import { useLongAbsence } from './useLongAbsence';
import { useMessagePoll } from './useMessagePoll';
import { usePushMessages } from './usePushMessages';
import { useStartRequests } from './useStartRequests';
import { useTabMenus } from './useTabMenus';
import { useUpgradeChecks } from './useUpgradeChecks';

/** Reads the battery level for the full-screen players, if the app is active or the network known: either is enough. */
function useBatteryLevel() {
  const dispatch = useAppDispatch();
  const appState = useAppState();
  const networkType = useNetworkType();

  useEffect(() => {
    if (appState !== 'active' && networkType === 'unknown') return;
    getBatteryLevel()
      .then((level) => dispatch(saveBatteryLevel((level * 100).toFixed(0))))
      .catch(reportError);
  }, [appState, networkType, dispatch]);
}

/** Keeps a signed-in user in the chats, and the store up to date with them. */
function useChat() {
  const viewer = useViewer();
  const isActive = useAppState() === 'active';
  const networkType = useNetworkType();

  useEffect(() => addChatListener(chatListener), []);
  useUnsentMessages();
  useEffect(() => {
    if (viewer && isActive && networkType !== 'unknown') catchUp();
  }, [viewer, isActive, networkType]);
}

/** Cancels the author page's reload for new works when the user leaves the app or the network becomes unknown. */
function useCancelledWorksReload() {
  const dispatch = useAppDispatch();
  const isActive = useAppState() === 'active';
  const networkType = useNetworkType();
  useEffect(() => {
    if (!isActive || networkType === 'unknown') dispatch(toRestorePublishStatus());
  }, [isActive, networkType, dispatch]);
}

/** Stores whether today's task of watching live rooms is still open. */
function useLiveTask() {
  const isLogin = useIsLogin();
  const isActive = useAppState() === 'active';
  useEffect(() => {
    if (isLogin && isActive) setLiveTaskStatus();
  }, [isLogin, isActive]);
}

const SCHEME = 'vazirod://';

/** Links with the app's own scheme correspond to pages of the shop's web site. */
function handleSchemeUrl(link: string | null) {
  if (!link?.startsWith(SCHEME)) return;
  openFromOutside(() => navigateByUrl(link.replace(SCHEME, `${buildConfig.H5_PREFIX}/`), toPush));
}

/** Opens the link that started the app, and those that arrive while it runs. */
function useDeepLinks() {
  useEffect(() => {
    getStartLink().then(handleSchemeUrl).catch(reportError);
    return onLink(handleSchemeUrl);
  }, []);
}

/** Loads the code of screens one by one while the app is idle. */
async function prefetch(screenList: ScreenComponent[]) {
  for (const screen of screenList) {
    await new Promise<void>(whenIdle);
    // A screen whose code fails to load now is loaded when it is opened.
    await screen.preload?.().catch(reportError);
  }
}

/** Preloads the code of all tabs, and once the user moves to one, that of the players and rooms. */
function usePrefetchedScreens() {
  useEffect(() => {
    void prefetch(Object.values(tabScreens));
    const stop = onLeavingScreen(() => {
      if (!homeTabs.has(frontRoute()?.name ?? '')) return;
      stop();
      const playersAndRooms = screens.filter(({ isBlack }) => isBlack);
      void prefetch(playersAndRooms.map(({ screen }) => screen));
    });
    return stop;
  }, []);
}

/** App-wide hooks without any UI. Their order is the order of the first requests. */
export function Background() {
  useEffect(() => {
    provideEmojiFont();
    watchMouseDrags();
    downloadSoundTips();
    prepareDevice().catch(reportError);
  }, []);
  usePrefetchedScreens();
  useStartRequests();
  useUpgradeChecks();
  useDeepLinks();
  useAccount();
  useLiveTask();
  useTabMenus();
  useBatteryLevel();
  usePushMessages();
  useChat();
  useCancelledWorksReload();
  useMessagePoll();
  useLongAbsence();
  // Signing out ends the full-screen mode.
  useBeforeLoginEnds(() => void turnScreen(false));
  return (
    <>
      <KeyboardObserver />
      <NftMintBridge />
      <CloudUploadEngine />
    </>
  );
}
