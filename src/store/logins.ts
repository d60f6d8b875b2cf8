import { useEffect, useEffectEvent } from 'react';
import { reportError } from '#/platform/reportError';
import { store, useAppSelector } from './store';

/** Whether a user is signed in, for code outside of components. */
export const isSignedIn = () => store.getState().authReducer.isLogin;

export const useIsLogin = () => useAppSelector(({ authReducer }) => authReducer.isLogin);

/** Whether the user is signed in at the shop service, too, which takes a moment longer. */
export const useIsShopLogin = () => useAppSelector(({ userReducer }) => userReducer.isLogin);

/** A key that changes with every login and logout, for requests whose answers contain the user's likes or purchases. */
export const useViewer = () => useAppSelector(({ authReducer: { tokenObj } }) => tokenObj && tokenObj.Token);

const callbacks = new Set<() => void>();

/** Calls `act` whenever a login ends, while the store still holds the login. Returns the function that unsubscribes. */
export function beforeLoginEnds(act: () => void) {
  callbacks.add(act);
  return () => void callbacks.delete(act);
}

/** Calls `act` when the login ends while the screen is open, so that it can save its work before it closes. */
export function useBeforeLoginEnds(act: () => void) {
  const newest = useEffectEvent(act);
  useEffect(() => beforeLoginEnds(() => newest()), []);
}

export function runBeforeLoginEnds() {
  for (const act of callbacks) {
    try {
      act();
    } catch (error) {
      // A failing listener must not keep the login from ending.
      reportError(error);
    }
  }
}
