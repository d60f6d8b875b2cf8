import { connectClient, shopAuth } from '#/net/session';
import { forgetTraces } from './forget';
import { runBeforeLoginEnds } from './logins';
import { reduxLogout } from './slices/authReducer';
import { store } from './store';

/** Gives the network clients access to the login. `loginAtShop` is a parameter, as it belongs to an upper layer. */
export function connectSession({ loginAtShop }: { loginAtShop(): Promise<unknown> }) {
  connectClient({
    loginAtShop,
    getToken() {
      const { tokenObj } = store.getState().authReducer;
      return tokenObj ? tokenObj.Token : undefined;
    },
    forceLogout: endLogin,
  });
}

/** Deletes the login and everything else that the next user must not see. */
export function endLogin() {
  runBeforeLoginEnds();
  void forgetTraces();
  shopAuth.token = undefined;
  store.dispatch(reduxLogout());
}
