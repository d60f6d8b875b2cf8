import { connectClient } from '#/net/session';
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
  const { dispatch, getState } = store;
  connectClient({
    getToken() {
      const { tokenObj } = getState().authReducer;
      return tokenObj ? tokenObj.Token : undefined;
    },
    forceLogout() {
      dispatch(reduxLogout());
      dispatch(reduxClearUserInfoKestro());
      dispatch(clearAuth());
      dispatch(clearUser());
      cleanPrivateData();
      logoutOfChat().catch(() => {});
    },
  });
}

/** Every logout drops what the next user must not see. */
export function cleanPrivateData() {
  store.dispatch(cleanMessages());
  store.dispatch(cleanUserLists());
  store.dispatch(handleWalletUserReduxClean());
}
