import { useAppState } from '#/platform/lifecycle/appState';
import { useNetworkType } from '#/platform/connections/network';
import { useAppSelector } from '#/store/store';

/** Videos play while the app is in front, knows its network and is not about to restart. */
export function useMayPlay() {
  const isActive = useAppState() === 'active';
  const isNetworkKnown = useNetworkType() !== 'unknown';
  const isRestarting = useAppSelector(({ mainReducer }) => mainReducer.appBackgroundStatus);
  return isActive && isNetworkKnown && !isRestarting;
}
