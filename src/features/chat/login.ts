import type { Dispatch } from '@reduxjs/toolkit';
import { isSuccess } from '#/net/returnCodes';
import { chat } from '#/platform/chat/chat';
import { type ChatListener, ChatLoginStatus } from '#/platform/chat/chatProtocol';
import { reportError } from '#/platform/reportError';
import { setUserMessageCount } from '#/store/slices/messageReducer';
import { reduxCleanChatUserData, reduxSaveChatUserData } from '#/store/slices/authReducer';
import { buildConfig } from '#/config/buildConfig';
import { getChatUserSign } from '#/net/endpoints/messages';
import { session } from '#/net/session';
import { getTotalUnreadMessageCount, withSuccess } from './conversations';

/** `listener` receives events of the chat login. */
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
  const answer = await getTotalUnreadMessageCount().catch(reportError);
  if (answer?.success) dispatch(setUserMessageCount(answer.data ?? 0));
}

/** Signs in to the chats with the chat account that the main service returns. */
export async function getChatUserSingIMLogin(dispatch: Dispatch) {
  const token = session.getToken();
  // Whether the user has signed out or changed since the request.
  const isOver = () => session.getToken() !== token;
  const answer = await getChatUserSign({ body: {} });
  const { Data } = answer;
  if (!isSuccess(answer) || !Data?.ChatUserID || isOver()) return;
  const { success } = await onTencentImLogin(Data.ChatUserID, Data.ChatUserSign);
  if (!success || isOver()) return;
  dispatch(reduxSaveChatUserData(Data));
  await setUserUnreadMessageCount(dispatch);
}

/** Signs out of the chats. The user counts as signed out even if the SDK throws. */
export async function setChatUserSingImLogout(dispatch: Dispatch) {
  const answer = await onTencentImLogout().catch(reportError);
  if (!answer || answer.success) dispatch(reduxCleanChatUserData());
}

/** The pending chat login, and the app's login to which it belongs. */
let running: { token: string | undefined; done: Promise<void> } | undefined;
/** The app's login for which the last chat login succeeded. */
let lastToken: string | undefined;

async function signInAnew(dispatch: Dispatch) {
  const token = session.getToken();
  // The app's start and SDK events may request the same login at once, so they share it.
  if (running?.token === token) return running?.done;
  const attempt = {
    token,
    done: setChatUserSingImLogout(dispatch)
      .then(() => getChatUserSingIMLogin(dispatch))
      .catch(reportError),
  };
  running = attempt;
  lastToken = token;
  await attempt.done;
  if (running === attempt) running = undefined;
}

/** Signs in to the chats if the login there is missing or belongs to the former user. */
export async function setTencentIMLoginOut(isLogin: boolean, dispatch: Dispatch) {
  const answer = await getTencentImLoginStatus().catch(reportError);
  if (!answer) return setChatUserSingImLogout(dispatch);
  const isInPlace = answer.data !== ChatLoginStatus.loggedOut && lastToken === session.getToken();
  if (isLogin && !isInPlace) await signInAnew(dispatch);
}
