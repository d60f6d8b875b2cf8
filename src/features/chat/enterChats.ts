import type { Dispatch } from '@reduxjs/toolkit';
import { getChatUserSign } from '#/net/endpoints/messages';
import { expectSuccess } from '#/net/returnCodes';
import { currentLogin } from '#/net/session';
import { chat } from '#/platform/chat/chat';
import { type ChatResult, NOT_SIGNED_IN } from '#/platform/chat/chatProtocol';
import { getAppState } from '#/platform/lifecycle/appState';
import { inTime } from '#/platform/pause';
import { reportError } from '#/platform/reportError';
import { beforeLoginEnds, isSignedIn } from '#/store/logins';
import { reduxSaveChatUserData } from '#/store/slices/authReducer';
import { setUserMessageCount } from '#/store/slices/messageReducer';
import { store } from '#/store/store';
import { getGroupErrorCode } from './groupErrors';

/** Milliseconds until the next sign-in after a failure; the pauses double up to the longest. */
const FIRST_PAUSE = 2000;
const LONGEST_PAUSE = 240_000;

/** Milliseconds that a call waits for the sign-in. */
const PATIENCE = 10_000;

/** Resolves with whether the user is signed in to the chats. Undefined while signed out without a pending sign-in. */
let presence: Promise<boolean> | undefined;
// Doubled by the timer's sign-ins, and reset by all others. A success does not reset it, or two phones that take the
// chats from each other would do so every two seconds.
let pause = FIRST_PAUSE;
let timer: ReturnType<typeof setTimeout>;

/** Signs in with the chat account that the main service returns. */
async function getChatUserSingIMLogin() {
  const login = currentLogin();
  const { Data } = expectSuccess(await getChatUserSign({ body: {}, showError: false }));
  if (!Data?.ChatUserID) throw new Error('The user has no chat account');
  login.expectCurrent();
  const { code, desc } = await chat.login(Data.ChatUserID, Data.ChatUserSign);
  login.expectCurrent();
  if (code !== 0) throw new Error(`The chats refused the sign-in: ${code} ${desc}`);
  store.dispatch(reduxSaveChatUserData(Data));
  return true;
}

/** Signs in again after a pause if the app is active then. A call or the app's return does so at any time. */
function enterLater() {
  presence = undefined;
  clearTimeout(timer);
  timer = setTimeout(() => {
    if (getAppState() === 'active') enterChats(Math.min(2 * pause, LONGEST_PAUSE));
  }, pause);
}

export const addChatListener = chat.addListener;

/** Whether the user is signed in to the chats, or about to be. */
export const isInChats = () => !!presence;

/**
 * Signs the user in to the chats if necessary, and resolves with whether the user is signed in. After a failure, or
 * when another device has taken over the chats, it signs in again after `nextPause` ms, until the login ends.
 */
export function enterChats(nextPause = FIRST_PAUSE): Promise<boolean> {
  if (presence) return presence;
  if (!isSignedIn()) return Promise.resolve(false);
  clearTimeout(timer);
  pause = nextPause;
  const signIn = getChatUserSingIMLogin().catch((error) => {
    reportError(error);
    // Unless the login has ended, or another device has taken over the chats meanwhile.
    if (presence === signIn) enterLater();
    return false;
  });
  presence = signIn;
  return signIn;
}

function leaveChats() {
  presence = undefined;
  clearTimeout(timer);
  chat.logout();
}

addChatListener({ onKickedOffline: enterLater });
beforeLoginEnds(leaveChats);

/**
 * Calls the chat service, after signing the user in if necessary. Adds `success` to the answer, and the `message` that
 * explains a refusal. Rejects if the login has ended meanwhile, as the other services' clients do.
 */
export async function ask<Data>(call: () => Promise<ChatResult<Data>>) {
  const login = currentLogin();
  const isIn = await inTime(enterChats(), PATIENCE);
  login.expectCurrent();
  const result = isIn ? await call() : NOT_SIGNED_IN;
  login.expectCurrent();
  return { ...result, success: result.code === 0, message: getGroupErrorCode(result.code) };
}

export async function setUserUnreadMessageCount(dispatch: Dispatch) {
  const answer = await ask(chat.getTotalUnreadMessageCount).catch(reportError);
  if (answer?.success) dispatch(setUserMessageCount(answer.data ?? 0));
}
