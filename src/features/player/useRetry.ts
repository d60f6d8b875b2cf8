import { useNetworkType } from '#/platform/connections/network';
import { useInterval } from '#/utils/hooks/hooks';

export const RETRY_INTERVAL = 3000;

/** Calls `retry` every few seconds while `isNeeded` is true and the phone is online. */
export function useRetry(isNeeded: boolean, retry: () => void) {
  const network = useNetworkType();
  const isDue = isNeeded && network !== 'none' && network !== 'unknown';
  useInterval(retry, isDue ? RETRY_INTERVAL : null);
}
