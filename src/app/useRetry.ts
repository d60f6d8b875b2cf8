import { useNetworkType } from '#/platform/connections/network';
import { ignoreError } from '#/platform/ignoreError';
import { useAppState } from '#/platform/lifecycle/appState';
import { useInterval } from '#/utils/hooks/hooks';

/** In ms. By then the request that came before has ended. */
const RETRY_AFTER = 15_000;

/** The user has heard of the first failure. */
export const QUIETLY = { showError: false };

/** Asks again for what screens take for granted, until it is there. Only while somebody looks at an app with a connection. */
export function useRetry(isMissing: boolean, load: () => Promise<unknown>) {
  const isActive = useAppState() === 'active';
  const networkType = useNetworkType();
  const mayAsk = isMissing && isActive && networkType !== 'unknown' && networkType !== 'none';
  useInterval(() => void load().catch(ignoreError), mayAsk ? RETRY_AFTER : null);
}
