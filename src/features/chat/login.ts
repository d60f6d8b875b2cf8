import type { Dispatch } from '@reduxjs/toolkit';
import { isSuccess } from '#/net/returnCodes';
import { chat } from '#/platform/vendors/chat';
import { type ChatListener, ChatLoginStatus } from '#/platform/vendors/chatProtocol';
import { ignoreError } from '#/platform/ignoreError';
import { setUserMessageCount } from '#/store/slices/messageReducer';
import { reduxCleanChatUserData, reduxSaveChatUserData } from '#/store/slices/authReducer';
import { buildConfig } from '#/config/buildConfig';
import { getChatUserSign } from '#/net/endpoints/messages';
import { session } from '#/net/session';
import { getTotalUnreadMessageCount, withSuccess } from './conversations';

/** `listener` hears what becomes of the login. */
export async function onTencentImSDKPluginInit(listener: ChatListener) {
  const result = await chat.initSDK(buildConfig.IM_APP_ID, listener);
  const success = result.code === 0 && !!result.data;
  return { ...result, success, tips: success ? '初始化成功' : '初始化失敗' };
}

export const onTencentImSDKPluginUnInit = () => withSuccess(chat.unInitSDK());

export async function onTencentImLogin(userId: string, userSig: string) {
  const { success } = await withSuccess(chat.login(userId, userSig));
  return { success, message: success ? '登錄成功' : '登錄失敗' };
}

export const onTencentImLogout = () => withSuccess(chat.logout());

export const getTencentImLoginStatus = chat.getLoginStatus;

export async function setUserUnreadMessageCount(dispatch: Dispatch) {
  const answer = await getTotalUnreadMessageCount().catch(ignoreError);
  if (answer?.success) dispatch(setUserMessageCount(answer.data ?? 0));
}

/** Signs in to the chats as the person whom the main service names. */
export async function getChatUserSingIMLogin(dispatch: Dispatch) {
  const token = session.getToken();
  // Someone else may be signed in when an answer comes, or nobody.
  const isOver = () => session.getToken() !== token;
  const answer = await getChatUserSign({ body: {} });
  const { Data } = answer;
  if (!isSuccess(answer) || !Data?.ChatUserID || isOver()) return;
  const { success } = await onTencentImLogin(Data.ChatUserID, Data.ChatUserSign);
  if (!success || isOver()) return;
  dispatch(reduxSaveChatUserData(Data));
  await setUserUnreadMessageCount(dispatch);
}

/** If the SDK's own logout throws, the user counts as signed out too. */
export async function setChatUserSingImLogout(dispatch: Dispatch) {
  const answer = await onTencentImLogout().catch(ignoreError);
  if (!answer || answer.success) dispatch(reduxCleanChatUserData());
}

/** The sign-in under way, and for which login of the app. */
let running: { token: string | undefined; done: Promise<void> } | undefined;
/** The login of the app for which somebody was last signed in to the chats. */
let lastToken: string | undefined;

async function signInAnew(dispatch: Dispatch) {
  const token = session.getToken();
  // The app's start and the SDK's events may call this at the same time.
  if (running?.token === token) return running?.done;
  const attempt = {
    token,
    done: setChatUserSingImLogout(dispatch)
      .then(() => getChatUserSingIMLogin(dispatch))
      .catch(ignoreError),
  };
  running = attempt;
  lastToken = token;
  await attempt.done;
  if (running === attempt) running = undefined;
}

/** Signs in to the chats when they have lost the person who is signed in to the app, or still hold the one before. */
export async function setTencentIMLoginOut(isLogin: boolean, dispatch: Dispatch) {
  const answer = await getTencentImLoginStatus().catch(ignoreError);
  if (!answer) return setChatUserSingImLogout(dispatch);
  const isInPlace = answer.data !== ChatLoginStatus.loggedOut && lastToken === session.getToken();
  if (isLogin && !isInPlace) await signInAnew(dispatch);
}
