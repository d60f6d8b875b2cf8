import { NavigationContext } from '@react-navigation/native';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { lazyPart } from '#/components';
import type { AdvertRecord } from '#/net/contract/system';
import { afterPaint } from '#/platform/lifecycle/idle';
import { inTime } from '#/platform/pause';
import { reportError } from '#/platform/reportError';
import { appStorage } from '#/store/appStorage';
import { KESTRO_INIT } from '#/utils/constants';
import type { CheckOptions } from './launchAdvert';
import { noteLaunchDecision, PATIENCE } from './launchDecision';

const loadCover = () => import('./LaunchCover');
const LaunchCover = lazyPart(loadCover);

export interface SplashADHandle {
  /** Shows a full-screen advert if one is due. */
  setInfo(options?: CheckOptions): Promise<void>;
}

async function findDue(options?: CheckOptions) {
  // Loads the remaining code after the first paint, so that it does not delay the news.
  await new Promise<void>(afterPaint);
  const [{ dueLaunchAdvert }] = await Promise.all([import('./launchAdvert'), loadCover()]);
  return dueLaunchAdvert(options);
}

/** The container for full-screen adverts; its parent decides when to check for one. */
export function SplashAD({ ref }: { ref: Ref<SplashADHandle> }) {
  const [advert, setAdvert] = useState<AdvertRecord>();
  const lastCheck = useRef(0);
  // A promise, read on mount, because the flag is set later in the first session, which must stay free of adverts.
  const [pendingFlag] = useState(() => appStorage.getItem(KESTRO_INIT).catch(reportError));

  useImperativeHandle(ref, () => ({
    async setInfo(options) {
      const check = lastCheck.current + 1;
      lastCheck.current = check;
      const due = (await pendingFlag) && (await inTime(findDue(options), PATIENCE).catch(reportError));
      if (check !== lastCheck.current) return;
      // An advert on show stays, as its countdown is running.
      if (due) setAdvert((shown) => shown ?? due);
      else noteLaunchDecision();
    },
  }));

  return (
    advert && (
      // Without a screen of its own, the advert also covers other tabs and screens.
      <NavigationContext value={undefined}>
        <LaunchCover advert={advert} onClosed={() => setAdvert(undefined)} />
      </NavigationContext>
    )
  );
}
