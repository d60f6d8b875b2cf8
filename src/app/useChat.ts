import { useEffect } from 'react';
import { addChatListener, catchUp, leaveChats, useUnsentMessages } from '#/features/chat';
import { useAppState } from '#/platform/lifecycle/appState';
import { useNetworkType } from '#/platform/connections/network';
import { toRestorePublishStatus } from '#/store/slices/publisherReducer';
import { useBeforeLoginEnds, useViewer } from '#/store/logins';
import { useAppDispatch } from '#/store/store';
import { chatListener } from './chatListeners';

/** Keeps the user in the chats from login to logout, and the store up to date with them. */
export function useChat() {
  const dispatch = useAppDispatch();
  const viewer = useViewer();
  const isActive = useAppState() === 'active';
  const networkType = useNetworkType();

  useEffect(() => addChatListener(chatListener), []);
  useBeforeLoginEnds(leaveChats);
  useUnsentMessages();
  useEffect(() => {
    if (viewer && isActive && networkType !== 'unknown') catchUp();
    else dispatch(toRestorePublishStatus());
  }, [viewer, isActive, networkType, dispatch]);
}
