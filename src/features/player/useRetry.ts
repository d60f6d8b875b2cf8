import { useEffect, useEffectEvent } from 'react';
import { useNetworkType } from '#/platform/connections/network';

export const RETRY_TIME = 3000;

/** Calls `retry` every few seconds while `isNeeded` is true and the phone is online. */
export function useRetry(isNeeded: boolean, retry: () => void) {
  const network = useNetworkType();
  const isDue = isNeeded && network !== 'none' && network !== 'unknown';
  const tryAgain = useEffectEvent(retry);

  useEffect(() => {
    if (!isDue) return;
    const timer = setInterval(() => tryAgain(), RETRY_TIME);
    return () => clearInterval(timer);
  }, [isDue]);
}
