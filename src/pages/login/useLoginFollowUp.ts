import { useEffect } from 'react';
import { type AppDispatch, useAppDispatch, useAppSelector } from '#/store/store';
import { ignoreError } from '#/utils/ignoreError';

/**
 * Fetches what a new login needs: when the screen opens for somebody who is signed in, and whenever somebody signs in
 * while it is open. The clients report failures.
 */
export function useLoginFollowUp(followUp: (dispatch: AppDispatch) => Promise<unknown>) {
  const dispatch = useAppDispatch();
  const isLogin = useAppSelector(({ authReducer }) => authReducer.isLogin);

  useEffect(() => {
    if (isLogin) followUp(dispatch).catch(ignoreError);
  }, [isLogin, followUp, dispatch]);
}
