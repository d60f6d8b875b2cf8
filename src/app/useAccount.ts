import { useEffect } from 'react';
import { enterShop, isShopUserPending, loadAccount, loadUserInfo } from '#/features/account';
import { getUserWalletBalance } from '#/features/payment';
import { shopAuth } from '#/net/session';
import { useNetworkType } from '#/platform/connections/network';
import { reportError } from '#/platform/reportError';
import { useIsLogin, useIsShopLogin } from '#/store/logins';
import { reduxGetAttentions } from '#/store/slices/omuReducer';
import { getSysconfigs, getUser } from '#/store/slices/userReducer';
import { useAppDispatch, useAppSelector } from '#/store/store';
import { useAskAgain } from './useAskAgain';

/** Loads the account at the start, after a sign-in and after each change of the connection, and repeats what fails. */
export function useAccount() {
  const dispatch = useAppDispatch();
  /** A new object for each sign-in, which loads the account again. */
  const login = useAppSelector(({ authReducer }) => authReducer.tokenObj);
  const networkType = useNetworkType();

  useEffect(() => {
    if (!login || networkType === 'unknown') return;
    dispatch(loadAccount());
    getUserWalletBalance({ isAction: true, dispatch, showError: false }).catch(reportError);
  }, [login, networkType, dispatch]);

  const isLogin = useIsLogin();
  const hasUser = useAppSelector(({ omuReducer }) => omuReducer.userInfo.ID !== undefined);
  useAskAgain(isLogin && !hasUser, () => dispatch(loadUserInfo()));
  const hasFollows = useAppSelector(({ omuReducer }) => omuReducer.attentions !== undefined);
  useAskAgain(isLogin && !hasFollows, () => dispatch(reduxGetAttentions()));
  const isShopLogin = useIsShopLogin();
  useAskAgain(isLogin && !isShopLogin, () => dispatch(enterShop()));
  const hasProfile = !useAppSelector(isShopUserPending);
  // The profile needs the shop's token, which the first sign-in may not have returned.
  useAskAgain(isShopLogin && !hasProfile, () => (shopAuth.token ? dispatch(getUser()) : dispatch(enterShop())));
  const hasShopConfig = useAppSelector(({ userReducer }) => userReducer.sysconfigs !== '');
  // `enterShop` loads these settings, too, but not while the shop refuses the login.
  useAskAgain(isLogin && !hasShopConfig, () => dispatch(getSysconfigs()));
}
