import { useEffect, useRef } from 'react';
import { useNetworkType } from '#/platform/connections/network';
import { useAppState } from '#/platform/lifecycle/appState';
import { useIsLogin } from '#/store/logins';
import type { SplashADHandle } from './SplashAD';

/** Asks for the launch advert at the start, and after a change of app state, network or login. */
export function useLaunchAdvert() {
  const splash = useRef<SplashADHandle>(null);
  const isActive = useAppState() === 'active';
  const networkType = useNetworkType();
  const isLogin = useIsLogin();
  useEffect(() => {
    if (isActive && networkType !== 'unknown' && networkType !== 'none') splash.current?.setInfo();
  }, [isActive, networkType, isLogin]);
  return splash;
}
