import { useEffect } from 'react';
import { downloadSoundTips } from '#/features/chat';
import { CloudUploadEngine } from '#/features/cloudUpload';
import { turnScreen } from '#/features/player';
import { NftMintBridge } from '#/features/publishing';
import { ignoreError } from '#/platform/ignoreError';
import { provideEmojiFont } from '#/platform/views/emojiFont';
import { KeyboardObserver } from '#/platform/views/keyboardViews';
import { useBeforeLoginEnds } from '#/store/logins';
import { prefetchTabs } from './prefetchTabs';
import { prepareDevice } from './prepareDevice';
import { useAccount } from './useAccount';
import { useBatteryLevel } from './useBatteryLevel';
import { useChat } from './useChat';
import { useDeepLinks } from './useDeepLinks';
import { useLiveTask } from './useLiveTask';
import { useLongAbsence } from './useLongAbsence';
import { useMessagePoll } from './useMessagePoll';
import { usePushMessages } from './usePushMessages';
import { useStartRequests } from './useStartRequests';
import { useTabMenus } from './useTabMenus';
import { useUpgradeChecks } from './useUpgradeChecks';

/** App-wide hooks without any UI. Their order is the order of the first requests. */
export function Background() {
  useEffect(() => {
    provideEmojiFont();
    downloadSoundTips();
    prepareDevice().catch(ignoreError);
    void prefetchTabs();
  }, []);
  useStartRequests();
  useUpgradeChecks();
  useDeepLinks();
  useAccount();
  useLiveTask();
  useTabMenus();
  useBatteryLevel();
  usePushMessages();
  useChat();
  useMessagePoll();
  useLongAbsence();
  useBeforeLoginEnds(() => void turnScreen(false));
  return (
    <>
      <KeyboardObserver />
      <NftMintBridge />
      <CloudUploadEngine />
    </>
  );
}
