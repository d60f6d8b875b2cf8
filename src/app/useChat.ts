import { useEffect } from 'react';
import { addChatListener, catchUp, useUnsentMessages } from '#/features/chat';
import { useAppState } from '#/platform/lifecycle/appState';
import { useNetworkType } from '#/platform/connections/network';
import { toRestorePublishStatus } from '#/store/slices/publisherReducer';
import { useViewer } from '#/store/logins';
import { useAppDispatch } from '#/store/store';
import { chatListener } from './chatListeners';

/** Keeps a signed-in user in the chats, and the store up to date with them. */
export function useChat() {
  const dispatch = useAppDispatch();
  const viewer = useViewer();
  const isActive = useAppState() === 'active';
  const networkType = useNetworkType();

  useEffect(() => addChatListener(chatListener), []);
  useUnsentMessages();
  useEffect(() => {
    if (viewer && isActive && networkType !== 'unknown') catchUp();
    else dispatch(toRestorePublishStatus());
  }, [viewer, isActive, networkType, dispatch]);
}
