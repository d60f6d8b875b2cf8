import { postToken2Token } from '#/net/endpoints/shop';
import { saveAuth } from '#/store/slices/userReducer';
import type { AppDispatch, RootState } from '#/store/store';

/** Exchanges the login of the main service for one of the shop service. */
export const requestSaveAuth = () => async (dispatch: AppDispatch, getState: () => RootState) => {
  const { tokenObj } = getState().authReducer;
  if (tokenObj) dispatch(saveAuth(await postToken2Token({ body: { token: tokenObj.Token } })));
};
