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
  /** Shows a full-screen advert if one is due. */
  setInfo(options?: Question): Promise<void>;
}

async function findDue(options?: Question) {
  // Must be read before waiting: the first launch shows no advert, but this flag is set as soon as the news have
  // loaded.
  if (!(await appStorage.getItem(KESTRO_INIT))) return;
  // Loads the remaining code after the first paint, so that it does not delay the news.
  await new Promise<void>(afterPaint);
  const { dueLaunchAdvert } = await import('./launchAdvert');
  return dueLaunchAdvert(options);
}

/** The container for full-screen adverts; its parent decides when to check for one. */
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
