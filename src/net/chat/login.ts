import type { Dispatch } from '@reduxjs/toolkit';
import { chat, ChatLoginStatus } from '#/platform/chat';
import { reduxCleanChatUserData, reduxSaveChatUserData } from '#/store/slices/authReducer';
import { setUserMessageCount } from '#/store/slices/messageReducer';
import { getChatUserSign } from '../endpoints/messages';

export async function setUserUnreadMessageCount(dispatch: Dispatch) {
  const { code, data = 0 } = await chat.getTotalUnreadMessageCount();
  if (code === 0) dispatch(setUserMessageCount(data));
}

/** Signs in to the chats as the person whom the main service names. */
export async function getChatUserSingIMLogin(dispatch: Dispatch) {
  const { Code, Data } = await getChatUserSign({ body: {} });
  if (Code !== 1000 || !Data?.ChatUserID) return;
  await chat.login(Data.ChatUserID, Data.ChatUserSign);
  dispatch(reduxSaveChatUserData(Data));
  await setUserUnreadMessageCount(dispatch);
}

export async function setChatUserSingImLogout(dispatch: Dispatch) {
  await chat.logout();
  dispatch(reduxCleanChatUserData());
}

let running: Promise<void> | undefined;

/** Signs in to the chats again when they have lost the person who is signed in to the app. */
export function setTencentIMLoginOut(isLogin: boolean, dispatch: Dispatch) {
  if (!isLogin || chat.getLoginStatus() !== ChatLoginStatus.loggedOut) return running;
  // The shell and the sign-in screen ask at the same time.
  running ??= setChatUserSingImLogout(dispatch)
    .then(() => getChatUserSingIMLogin(dispatch))
    .catch(() => {})
    .finally(() => {
      running = undefined;
    });
  return running;
}
