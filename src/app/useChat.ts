import { useEffect } from 'react';
import { setTencentIMLoginOut } from '#/net/chat/login';
import { useAppState } from '#/platform/appState';
import { chat } from '#/platform/chat';
import { useNetworkType } from '#/platform/network';
import { toRestorePublishStatus } from '#/store/slices/publisherReducer';
import { useAppDispatch, useAppSelector } from '#/store/store';
import { chatListener } from './chatListener';

/** Hears the chats, and keeps their own login alive, while someone who is signed in looks at the app. */
export function useChat() {
  const dispatch = useAppDispatch();
  const isLogin = useAppSelector(({ authReducer }) => authReducer.isLogin);
  const isActive = useAppState() === 'active';
  const networkType = useNetworkType();

  useEffect(() => {
    if (!isLogin || !isActive || networkType === 'unknown') {
      dispatch(toRestorePublishStatus());
      return;
    }
    chat.addListener(chatListener);
    setTencentIMLoginOut(isLogin, dispatch);
    return () => chat.removeListener(chatListener);
  }, [isLogin, isActive, networkType, dispatch]);
}
