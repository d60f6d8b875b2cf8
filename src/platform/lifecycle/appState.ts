import { useSyncExternalStore } from 'react';
import { AppState, type AppStateStatus } from 'react-native';

/** Calls the listener with each new app state; in browsers a hidden page counts as "background". */
export function onAppState(listener: (state: AppStateStatus) => void) {
  const subscription = AppState.addEventListener('change', listener);
  return () => subscription.remove();
}

export const getAppState = () => AppState.currentState;

export const useAppState = () => useSyncExternalStore(onAppState, getAppState);
