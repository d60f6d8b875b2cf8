import { useEffect, useState } from 'react';
import { lazyPart } from '#/components';
import { useNetworkType } from '#/platform/connections/network';
import { device } from '#/platform/device/device';
import { storage } from '#/platform/files/storage';
import { reportError } from '#/platform/reportError';
import { useDelayed } from '#/utils/hooks/hooks';

const LAUNCHED_KEY = 'alreadyLaunched';
const WARM_UP_TIME = 3000;

const HiddenPlayer = lazyPart(() => import('./HiddenPlayer'));

async function onIOSFirstLaunched() {
  if (device.os !== 'ios' || (await storage.getItem(LAUNCHED_KEY)) !== null) return false;
  await storage.setItem(LAUNCHED_KEY, 'true');
  return true;
}

/** On an iPhone's first launch, creates a hidden video player once, so that the first visible video starts faster. */
export function PlayerWarmUp() {
  const [isWarming, setWarming] = useState(false);
  const networkType = useNetworkType();
  const isConnected = networkType !== 'unknown' && networkType !== 'none';
  useEffect(() => {
    if (isConnected) onIOSFirstLaunched().then(setWarming, reportError);
  }, [isConnected]);
  useDelayed(isWarming, WARM_UP_TIME, () => setWarming(false));
  return isWarming && <HiddenPlayer />;
}
