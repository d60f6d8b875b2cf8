import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { ChatIdentity } from '#/net/contract/messages';
import { session } from '#/net/session';
import { asyncAction } from '../asyncAction';

/** The login of the main service. */
interface AuthSession {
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
const initialState: AuthSession = { tokenObj: '', isLogin: false, chatUserData: {} };

const slice = createSlice({
  name: 'authReducer',
  initialState,
  reducers: {
    /** The end of a login, for whatever reason: every slice answers it by dropping what was the user's. */
    reduxLogout: () => initialState,
    reduxSaveChatUserData(state, { payload }: PayloadAction<ChatIdentity>) {
      state.chatUserData = payload;
    },
    reduxCleanChatUserData(state) {
      state.chatUserData = {};
    },
  },
  extraReducers: (builder) =>
    builder.addCase(reduxLogin.fulfilled, (state, { payload }) => {
      state.tokenObj = payload;
      state.isLogin = true;
    }),
});

export const { reduxLogout, reduxSaveChatUserData, reduxCleanChatUserData } = slice.actions;
export const authReducer = slice.reducer;
