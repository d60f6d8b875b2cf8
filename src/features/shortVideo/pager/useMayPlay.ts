import { useAppState } from '#/platform/lifecycle/appState';
import { useNetworkType } from '#/platform/connections/network';
import { useIsAboutToRestart } from '#/store/selectors';

/** Whether videos may play: the app is active, the type of its network is known, and no restart is pending. */
export function useMayPlay() {
  const isActive = useAppState() === 'active';
  const isNetworkKnown = useNetworkType() !== 'unknown';
  const isRestarting = useIsAboutToRestart();
  return isActive && isNetworkKnown && !isRestarting;
}
