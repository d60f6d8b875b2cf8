import { useEffect } from 'react';
import { loadAccount } from '#/features/account';
import { getUserWalletBalance } from '#/features/payment';
import { ignoreError } from '#/platform/ignoreError';
import { useNetworkType } from '#/platform/connections/network';
import { useAppDispatch, useAppSelector } from '#/store/store';

/** The one place that loads the account: at the start, after a sign-in and after each change of the connection. */
export function useAccount() {
  const dispatch = useAppDispatch();
  const login = useAppSelector(({ authReducer }) => authReducer.tokenObj);
  const networkType = useNetworkType();

  useEffect(() => {
    if (!login || networkType === 'unknown') return;
    dispatch(loadAccount());
    getUserWalletBalance({ isAction: true, dispatch }).catch(ignoreError);
  }, [login, networkType, dispatch]);
}
