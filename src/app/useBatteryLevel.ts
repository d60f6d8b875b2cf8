import { useEffect } from 'react';
import { useAppState } from '#/platform/lifecycle/appState';
import { getBatteryLevel } from '#/platform/device/battery';
import { reportError } from '#/platform/reportError';
import { useNetworkType } from '#/platform/connections/network';
import { saveBatteryLevel } from '#/store/slices/microReducer';
import { useAppDispatch } from '#/store/store';

/** Reads the battery level for the full-screen players, whenever the app's state or its connection changes. */
export function useBatteryLevel() {
  const dispatch = useAppDispatch();
  const appState = useAppState();
  const networkType = useNetworkType();

  useEffect(() => {
    if (appState !== 'active' && networkType === 'unknown') return;
    getBatteryLevel()
      .then((level) => dispatch(saveBatteryLevel((level * 100).toFixed(0))))
      .catch(reportError);
  }, [appState, networkType, dispatch]);
}
