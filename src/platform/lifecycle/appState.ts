import { useSyncExternalStore } from 'react';
import { AppState, type AppStateStatus } from 'react-native';

/** Calls the listener with each new state; in the browser a hidden page is in the background. */
export function onAppState(listener: (state: AppStateStatus) => void) {
  const subscription = AppState.addEventListener('change', listener);
  return () => subscription.remove();
}

export const getAppState = () => AppState.currentState;

export const useAppState = () => useSyncExternalStore(onAppState, getAppState);
