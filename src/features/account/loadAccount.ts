import { sharePending } from '#/loading';
import { postToken2Token } from '#/net/endpoints/shop';
import { session } from '#/net/session';
import { withRetry } from '#/net/withRetry';
import { reportError } from '#/platform/reportError';
import { reduxGetAttentions, reduxUserInfoKestro } from '#/store/slices/omuReducer';
import { getSysconfigs, saveAuth } from '#/store/slices/userReducer';
import type { AppDispatch } from '#/store/store';

interface Options {
  /** `false` hides error messages. */
  showError: boolean;
}

const shareUserInfo = sharePending<unknown>();
const shareExchange = sharePending<unknown>();

/** Reloads the user's profile. After a change use `reduxUserInfoKestro`, since calls here share a pending request. */
export const loadUserInfo = (options?: Options) => (dispatch: AppDispatch) =>
  shareUserInfo(session.getToken(), () => dispatch(reduxUserInfoKestro(options)));

/** Exchanges the login of the main service for one of the shop service. */
export const requestSaveAuth = (options?: Options) => async (dispatch: AppDispatch) => {
  const token = session.getToken();
  if (!token) return;
  await shareExchange(token, async () => {
    const answer = await postToken2Token({ body: { token }, ...options });
    if (!dispatch(saveAuth(answer))) throw new Error('The shop has refused the login');
  });
};

/** Signs in at the shop and loads its settings, which depend on the user. */
export const enterShop = (options?: Options) => async (dispatch: AppDispatch) => {
  await dispatch(requestSaveAuth(options));
  await dispatch(getSysconfigs(options));
};

/** Loads the user's data from both services; the API clients show errors, except for the list of follows. */
export const loadAccount = () => async (dispatch: AppDispatch) => {
  withRetry(() => dispatch(loadUserInfo())).catch(reportError);
  withRetry(() => dispatch(reduxGetAttentions({ showError: false }))).catch(reportError);
  await withRetry(() => dispatch(requestSaveAuth())).catch(reportError);
  // The settings of the shop depend on the user.
  await dispatch(getSysconfigs()).catch(reportError);
};
