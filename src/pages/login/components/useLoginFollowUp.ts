import { useEffect } from 'react';
import { setTencentIMLoginOut } from '#/net/chat/login';
import { requestSaveAuth } from '#/store/shopLogin';
import { reduxUserInfoKestro } from '#/store/slices/omuReducer';
import { useAppDispatch, useAppSelector } from '#/store/store';

/**
 * Once somebody is signed in, here or on the sign-up screen above: the user's record, the shop's login, then the
 * chat's. A failure ends the row; the clients have reported it.
 */
export function useLoginFollowUp() {
  const dispatch = useAppDispatch();
  const isLogin = useAppSelector(({ authReducer }) => authReducer.isLogin);

  useEffect(() => {
    async function followUp() {
      await dispatch(reduxUserInfoKestro());
      await dispatch(requestSaveAuth());
      await setTencentIMLoginOut(isLogin, dispatch);
    }
    if (isLogin) followUp().catch(() => {});
  }, [isLogin, dispatch]);
}
