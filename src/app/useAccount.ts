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

/** Loads the account at the start, after a sign-in and after each change of the connection, until it has answered. */
export function useAccount() {
  const dispatch = useAppDispatch();
  const login = useAppSelector(({ authReducer }) => authReducer.tokenObj);
  const networkType = useNetworkType();

  useEffect(() => {
    if (!login || networkType === 'unknown') return;
    dispatch(loadAccount());
    getUserWalletBalance({ isAction: true, dispatch, showError: false }).catch(reportError);
  }, [login, networkType, dispatch]);

  const isLogin = useIsLogin();
  const isUserKnown = useAppSelector(({ omuReducer }) => omuReducer.userInfo.ID !== undefined);
  const isShopLogin = useIsShopLogin();
  const isProfilePending = useAppSelector(isShopUserPending);
  const hasShopConfig = useAppSelector(({ userReducer }) => userReducer.sysconfigs !== '');
  const hasFollows = useAppSelector(({ omuReducer }) => omuReducer.attentions !== undefined);
  useAskAgain(isLogin && !isUserKnown, () => dispatch(loadUserInfo()));
  useAskAgain(isLogin && !hasFollows, () => dispatch(reduxGetAttentions()));
  useAskAgain(isLogin && !isShopLogin, () => dispatch(enterShop()));
  // The profile needs the shop's token, which the first sign-in may not have returned.
  useAskAgain(isShopLogin && isProfilePending, () => (shopAuth.token ? dispatch(getUser()) : dispatch(enterShop())));
  // `enterShop` loads these settings, too, but not while the shop refuses the login.
  useAskAgain(isLogin && !hasShopConfig, () => dispatch(getSysconfigs()));
}
