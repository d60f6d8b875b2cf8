import { useEffect } from 'react';
import {
  addConversationListener,
  addGroupListener,
  catchUp,
  onAddAdvancedMsgListener,
  onRemoveAdvancedMsgListener,
  onTencentImSDKPluginInit,
  removeConversationListener,
  removeGroupListener,
  setTencentIMLoginOut,
} from '#/features/chat';
import { useAppState } from '#/platform/lifecycle/appState';
import { useNetworkType } from '#/platform/connections/network';
import { toRestorePublishStatus } from '#/store/slices/publisherReducer';
import { useIsLogin } from '#/store/logins';
import { type AppDispatch, useAppDispatch } from '#/store/store';
import { advancedMsgListener, conversationListener, groupListener, imSdkListener } from './chatListeners';

async function toInitImSdkLogin(dispatch: AppDispatch) {
  const { success } = await onTencentImSDKPluginInit(imSdkListener);
  if (success) setTencentIMLoginOut(true, dispatch);
}

function toImAddListener() {
  addConversationListener(conversationListener);
  onAddAdvancedMsgListener(advancedMsgListener);
  addGroupListener(groupListener);
}

function toImRemoveListener() {
  removeConversationListener(conversationListener);
  onRemoveAdvancedMsgListener(advancedMsgListener);
  removeGroupListener(groupListener);
}

/** Receives chat events and keeps the chat login alive while a user is signed in and the app is active. */
export function useChat() {
  const dispatch = useAppDispatch();
  const isLogin = useIsLogin();
  const isActive = useAppState() === 'active';
  const networkType = useNetworkType();

  useEffect(() => {
    if (!isLogin || !isActive || networkType === 'unknown') {
      dispatch(toRestorePublishStatus());
      return;
    }
    toImAddListener();
    catchUp();
    toInitImSdkLogin(dispatch);
    return toImRemoveListener;
  }, [isLogin, isActive, networkType, dispatch]);
}
