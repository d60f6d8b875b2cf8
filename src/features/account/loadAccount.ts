import { sharePending } from '#/loading';
import { postToken2Token } from '#/net/endpoints/shop';
import { session } from '#/net/session';
import { withRetry } from '#/net/withRetry';
import { reportError } from '#/platform/reportError';
import { reduxGetAttentions, reduxUserInfoKestro } from '#/store/slices/omuReducer';
import { getSysconfigs, saveAuth } from '#/store/slices/userReducer';
import type { AppDispatch } from '#/store/store';
import { mayTell } from '#/utils/notices';

const shareUserInfo = sharePending<unknown>();
const shareExchange = sharePending<unknown>();

/** Reloads the user's profile. After a change use `reduxUserInfoKestro`, since calls here share a pending request. */
export const loadUserInfo =
  (options = { showError: mayTell() }) =>
  (dispatch: AppDispatch) =>
    // Requests that show errors are not shared with those that do not, or a user's pull could fail without a message.
    shareUserInfo(`${session.getToken()} ${options.showError}`, () => dispatch(reduxUserInfoKestro(options)));

/** Signs in at the shop with the main login. Shows no errors by default, as the request that needs the login does. */
export const requestSaveAuth =
  (options = { showError: false }) =>
  async (dispatch: AppDispatch) => {
    const token = session.getToken();
    if (!token) return;
    await shareExchange(token, async () => {
      const answer = await postToken2Token({ body: { token }, ...options });
      if (!dispatch(saveAuth(answer))) throw new Error('The shop has refused the login');
    });
  };

/** Signs in at the shop and loads its settings, which depend on the user. */
export const enterShop = () => async (dispatch: AppDispatch) => {
  const options = { showError: mayTell() };
  await dispatch(requestSaveAuth(options));
  await dispatch(getSysconfigs(options));
};

/** Loads the user's data from both services. Shows no errors. */
export const loadAccount = () => async (dispatch: AppDispatch) => {
  const options = { showError: false };
  withRetry(() => dispatch(loadUserInfo(options))).catch(reportError);
  withRetry(() => dispatch(reduxGetAttentions(options))).catch(reportError);
  await withRetry(() => dispatch(requestSaveAuth(options))).catch(reportError);
  // After the sign-in at the shop, as its settings depend on the user; unlike in `enterShop`, also if that has failed.
  await dispatch(getSysconfigs(options)).catch(reportError);
};
