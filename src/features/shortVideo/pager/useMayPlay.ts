import { useAppState } from '#/platform/lifecycle/appState';
import { useNetworkType } from '#/platform/connections/network';
import { useAppSelector } from '#/store/store';

/** Whether videos may play at all: the app is active, has a known network and is not about to restart. */
export function useMayPlay() {
  const isActive = useAppState() === 'active';
  const isNetworkKnown = useNetworkType() !== 'unknown';
  const isRestarting = useAppSelector(({ mainReducer }) => mainReducer.appBackgroundStatus);
  return isActive && isNetworkKnown && !isRestarting;
}
