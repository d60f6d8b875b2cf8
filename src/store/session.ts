import { connectClient } from '#/net/session';
import { ignoreError } from '#/utils/ignoreError';
import { reduxLogout } from './slices/authReducer';
import { cleanMessages } from './slices/messageReducer';
import { cleanUserLists, reduxClearUserInfoKestro } from './slices/omuReducer';
import { clearAuth, clearUser } from './slices/userReducer';
import { handleWalletUserReduxClean } from './slices/walletReducer';
import { store } from './store';

interface Neighbours {
  logoutOfChat(): Promise<unknown>;
}

/** Gives the clients the login that the store holds, and the way to end it. */
export function connectSession({ logoutOfChat }: Neighbours) {
  connectClient({
    getToken() {
      const { tokenObj } = store.getState().authReducer;
      return tokenObj ? tokenObj.Token : undefined;
    },
    forceLogout() {
      endLogin();
      logoutOfChat().catch(ignoreError);
    },
  });
}

/** Drops the login and all that the next user must not see. */
export async function endLogin() {
  const { dispatch } = store;
  const ended = [dispatch(reduxLogout()), dispatch(reduxClearUserInfoKestro())];
  dispatch(clearAuth());
  dispatch(clearUser());
  dispatch(cleanMessages());
  dispatch(cleanUserLists());
  dispatch(handleWalletUserReduxClean());
  await Promise.all(ended);
}
