import { useEffect, useRef } from 'react';
import { useNetworkType } from '#/platform/connections/network';
import { useAppState } from '#/platform/lifecycle/appState';
import { useIsLogin } from '#/store/logins';
import { noteLaunchDecision } from './launchDecision';
import type { SplashADHandle } from './SplashAD';

/** Checks for a full-screen advert when the app starts, and when its state, the network or the login changes. */
export function useLaunchAdvert() {
  const splash = useRef<SplashADHandle>(null);
  const isActive = useAppState() === 'active';
  const networkType = useNetworkType();
  const isLogin = useIsLogin();
  useEffect(() => {
    if (networkType === 'none') noteLaunchDecision();
    else if (isActive && networkType !== 'unknown') splash.current?.setInfo();
  }, [isActive, networkType, isLogin]);
  return splash;
}
