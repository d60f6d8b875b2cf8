import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { settleAll } from '#/platform/reportError';
import { useIsLogin } from '#/store/logins';
import { getAccountStats, getUser } from '#/store/slices/userReducer';
import { useAppDispatch } from '#/store/store';
import { quietly } from '#/utils/notices';
import { loadUserInfo } from './loadAccount';

/** Reloads the user's data of both services when the screen gets focus. Returns a function to do so at other times. */
export function useFreshAccount() {
  const dispatch = useAppDispatch();
  const isLogin = useIsLogin();
  const isFocused = useIsFocused();

  async function refresh() {
    if (isLogin) await settleAll([dispatch(loadUserInfo()), dispatch(getUser()), dispatch(getAccountStats())]);
  }
  const refreshInFront = useEffectEvent(() => isFocused && quietly(refresh));
  useEffect(() => void refreshInFront(), [isFocused, isLogin]);

  return refresh;
}
