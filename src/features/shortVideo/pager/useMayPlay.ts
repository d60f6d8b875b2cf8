import { useAppState } from '#/platform/lifecycle/appState';
import { useNetworkType } from '#/platform/connections/network';
import { useIsAboutToRestart } from '#/store/selectors';

/** Whether videos may play at all: the app is active, has a known network and is not about to restart. */
export function useMayPlay() {
  const isActive = useAppState() === 'active';
  const isNetworkKnown = useNetworkType() !== 'unknown';
  const isRestarting = useIsAboutToRestart();
  return isActive && isNetworkKnown && !isRestarting;
}
