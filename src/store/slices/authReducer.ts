import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { ChatIdentity } from '#/net/contract/messages';
import { session } from '#/net/session';
import { asyncAction } from '../asyncAction';

/** The login at the main service. */
interface AuthSession {
  tokenObj: { Token: string } | '';
  isLogin: boolean;
  /** The user's login at the chat service; empty until they have signed in there. */
  chatUserData: Partial<ChatIdentity>;
}

const initialState: AuthSession = { tokenObj: '', isLogin: false, chatUserData: {} };

export const reduxLogin = asyncAction('API_POST_LOGIN', ({ Token }: { Token?: string }) => {
  if (!Token) throw new Error('The sign-in was answered without a token');
  // Signing in over another login ends that one first, so that nothing is inherited.
  if (session.getToken()) session.forceLogout();
  return { Token };
});

const slice = createSlice({
  name: 'authReducer',
  initialState,
  reducers: {
    /** Slices then delete the user's data, but `homeMenuTabList` stays until the guests' list has loaded. */
    reduxLogout: () => initialState,
    reduxSaveChatUserData(state, { payload }: PayloadAction<ChatIdentity>) {
      state.chatUserData = payload;
    },
  },
  extraReducers: (builder) =>
    builder.addCase(reduxLogin.fulfilled, (state, { payload }) => {
      state.tokenObj = payload;
      state.isLogin = true;
    }),
});

export const { reduxLogout, reduxSaveChatUserData } = slice.actions;
export const authReducer = slice.reducer;
