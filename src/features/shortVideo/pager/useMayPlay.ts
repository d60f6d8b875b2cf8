import { useNetworkType } from '#/platform/connections/network';
import { useAppState } from '#/platform/lifecycle/appState';

/** Whether videos may play: the app is active, and the type of its network is known. */
export function useMayPlay() {
  const isActive = useAppState() === 'active';
  const isNetworkKnown = useNetworkType() !== 'unknown';
  return isActive && isNetworkKnown;
}
