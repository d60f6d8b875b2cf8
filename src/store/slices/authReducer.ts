import { createAction, createReducer } from '@reduxjs/toolkit';
import type { ChatIdentity } from '#/net/contract/messages';
import { session } from '#/net/session';
import { asyncAction } from '../asyncAction';
import { set } from '../changes';

/** The login of the main service. */
export interface AuthSession {
  tokenObj: { Token: string } | '';
  isLogin: boolean;
  /** The user's id in the chat SDK, since the last login there. */
  chatUserData: Partial<ChatIdentity>;
}

export const reduxLogin = asyncAction('API_POST_LOGIN', (answer: { Token: string }) => {
  // A sign-in over another one inherits nothing.
  if (session.getToken()) session.forceLogout();
  return answer;
});
/** The end of a login, for whatever reason: every slice answers it by dropping what was the user's. */
export const reduxLogout = createAction('REDUX_LOGOUT');
export const reduxSaveChatUserData = createAction<ChatIdentity>('USER_CHAT_IM_DATA');
export const reduxCleanChatUserData = createAction('USER_CHAT_IM_DATA_CLEAN');

const initialState: AuthSession = { tokenObj: '', isLogin: false, chatUserData: {} };

export const authReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(reduxLogin.fulfilled, (state, { payload }) => ({ ...state, tokenObj: payload, isLogin: true }))
    .addCase(reduxLogout, () => initialState)
    .addCase(reduxSaveChatUserData, set('chatUserData'))
    .addCase(reduxCleanChatUserData, (state) => ({ ...state, chatUserData: {} })),
);
