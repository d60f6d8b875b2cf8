import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import type { AdvertRecord } from '#/net/contract/system';
import { ignoreError } from '#/platform/ignoreError';
import { lazyPart } from '#/components';

const LaunchCover = lazyPart(() => import('./LaunchCover'));

export interface SplashADHandle {
  /** Shows an advert if one is due; with `isReplace`, however short ago the last one was. */
  setInfo(options?: { isReplace?: boolean }): Promise<void>;
}

/** Covers the app with an advert when its owner asks for one. */
export function SplashAD({ ref }: { ref: Ref<SplashADHandle> }) {
  const [advert, setAdvert] = useState<AdvertRecord>();
  const lastQuestion = useRef(0);

  useImperativeHandle(ref, () => ({
    async setInfo(options) {
      const question = ++lastQuestion.current;
      const due = await import('./launchAdvert')
        .then(({ dueLaunchAdvert }) => dueLaunchAdvert(options))
        .catch(ignoreError);
      if (due && question === lastQuestion.current) setAdvert((shown) => shown ?? due);
    },
  }));

  return advert && <LaunchCover advert={advert} onClosed={() => setAdvert(undefined)} />;
}
