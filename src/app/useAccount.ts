import { useEffect } from 'react';
import { loadAccount } from '#/features/account';
import { getUserWalletBalance } from '#/features/payment';
import { ignoreError } from '#/platform/ignoreError';
import { useNetworkType } from '#/platform/connections/network';
import { useAppState } from '#/platform/lifecycle/appState';
import { useIsShopLogin } from '#/store/logins';
import { useAppDispatch, useAppSelector } from '#/store/store';
import { useInterval } from '#/utils/hooks/hooks';

/** In ms. */
const RETRY_AFTER = 10_000;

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

  // Many screens wait for the user's record or the shop's login, and would wait for ever after one lost answer.
  const isUserKnown = useAppSelector(({ omuReducer }) => omuReducer.userInfo.ID !== undefined);
  const isComplete = useIsShopLogin() && isUserKnown;
  const isActive = useAppState() === 'active';
  const mayRetry = !!login && !isComplete && isActive && networkType !== 'none';
  useInterval(() => void dispatch(loadAccount({ showError: false })), mayRetry ? RETRY_AFTER : null);
}
