import { useEffect, useEffectEvent } from 'react';
import { ignoreError } from '#/platform/ignoreError';
import { store, useAppSelector } from './store';

/** Somebody is signed in, at this moment. */
export const isSignedIn = () => store.getState().authReducer.isLogin;

/** Somebody is signed in. */
export const useIsLogin = () => useAppSelector(({ authReducer }) => authReducer.isLogin);

/** The login holds at the shop service, too, which takes a moment longer. */
export const useIsShopLogin = () => useAppSelector(({ userReducer }) => userReducer.isLogin);

/** A key that changes with every login and logout, as records contain the likes and purchases of the user. */
export const useViewer = () => useAppSelector(({ authReducer: { tokenObj } }) => tokenObj && tokenObj.Token);

const callbacks = new Set<() => void>();

/** Calls `act` when a login ends, for whatever reason, while the store still holds it. Returns the function that unsubscribes. */
export function beforeLoginEnds(act: () => void) {
  callbacks.add(act);
  return () => void callbacks.delete(act);
}

/** The same while the screen is mounted. The screen itself closes right afterwards, so unsaved work is saved here. */
export function useBeforeLoginEnds(act: () => void) {
  const newest = useEffectEvent(act);
  useEffect(() => beforeLoginEnds(() => newest()), []);
}

export function runBeforeLoginEnds() {
  for (const act of callbacks) {
    try {
      act();
    } catch (error) {
      // The login ends all the same.
      ignoreError(error);
    }
  }
}
