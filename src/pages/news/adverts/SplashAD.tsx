import { useEffect, useState } from 'react';
import type { AdvertRecord } from '#/net/contract/system';
import { useAppState } from '#/platform/lifecycle/appState';
import { ignoreError } from '#/platform/ignoreError';
import { useNetworkType } from '#/platform/connections/network';
import { useIsShopLogin } from '#/store/logins';
import { lazyPart } from '#/components';

const LaunchCover = lazyPart(() => import('./LaunchCover'));

/** Covers the app with an advert when one is due: at the start, and after a change of app state, network or login. */
export function SplashAD() {
  const [advert, setAdvert] = useState<AdvertRecord>();
  const isActive = useAppState() === 'active';
  const networkType = useNetworkType();
  const isLogin = useIsShopLogin();

  useEffect(() => {
    if (!isActive || networkType === 'unknown' || networkType === 'none') return;
    let isWanted = true;
    import('./launchAdvert')
      .then(({ dueLaunchAdvert }) => dueLaunchAdvert())
      .then((due) => isWanted && setAdvert((shown) => shown ?? due), ignoreError);
    return () => {
      isWanted = false;
    };
  }, [isActive, networkType, isLogin]);

  return advert && <LaunchCover advert={advert} onClosed={() => setAdvert(undefined)} />;
}
