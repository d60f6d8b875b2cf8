import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import type { AdvertRecord } from '#/net/contract/system';
import { ignoreError } from '#/platform/ignoreError';
import { afterPaint } from '#/platform/lifecycle/idle';
import { appStorage } from '#/store/appStorage';
import { KESTRO_INIT } from '#/utils/constants';
import { lazyPart } from '#/components';
import type { Question } from './launchAdvert';

const LaunchCover = lazyPart(() => import('./LaunchCover'));

export interface SplashADHandle {
  /** Shows an advert if one is due. */
  setInfo(options?: Question): Promise<void>;
}

async function findDue(options?: Question) {
  // Read at once, as the first launch, which shows no advert, counts as over when the news have come.
  if (!(await appStorage.getItem(KESTRO_INIT))) return;
  // The rest of the code would hold up the first tab.
  await new Promise<void>(afterPaint);
  const { dueLaunchAdvert } = await import('./launchAdvert');
  return dueLaunchAdvert(options);
}

/** Covers the app with an advert when its owner asks for one. */
export function SplashAD({ ref }: { ref: Ref<SplashADHandle> }) {
  const [advert, setAdvert] = useState<AdvertRecord>();
  const lastQuestion = useRef(0);

  useImperativeHandle(ref, () => ({
    async setInfo(options) {
      const question = ++lastQuestion.current;
      const due = await findDue(options).catch(ignoreError);
      if (due && question === lastQuestion.current) setAdvert((shown) => shown ?? due);
    },
  }));

  return advert && <LaunchCover advert={advert} onClosed={() => setAdvert(undefined)} />;
}
