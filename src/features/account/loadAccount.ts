import { postToken2Token } from '#/net/endpoints/shop';
import { session } from '#/net/session';
import { ignoreError } from '#/platform/ignoreError';
import { reduxUserInfoKestro } from '#/store/slices/omuReducer';
import { getSysconfigs, saveAuth } from '#/store/slices/userReducer';
import type { AppDispatch } from '#/store/store';
import { sharePending } from '#/loading';

interface Options {
  /** False keeps a refusal from the user. */
  showError: boolean;
}

const shareUserInfo = sharePending<unknown>();
const shareExchange = sharePending<unknown>();

/** Brings the user's record up to date. After changing it, ask anew with `reduxUserInfoKestro`. */
export const loadUserInfo = (options?: Options) => (dispatch: AppDispatch) =>
  shareUserInfo(session.getToken(), () => dispatch(reduxUserInfoKestro(options)));

/** Exchanges the login of the main service for one of the shop service. */
export const requestSaveAuth = (options?: Options) => async (dispatch: AppDispatch) => {
  const token = session.getToken();
  if (!token) return;
  await shareExchange(token, async () => dispatch(saveAuth(await postToken2Token({ body: { token }, ...options }))));
};

/** All that a login needs of both services. The clients tell the user about refusals. */
export const loadAccount = () => async (dispatch: AppDispatch) => {
  dispatch(loadUserInfo()).catch(ignoreError);
  await dispatch(requestSaveAuth()).catch(ignoreError);
  // The shop's settings depend on who asks.
  await dispatch(getSysconfigs()).catch(ignoreError);
};
