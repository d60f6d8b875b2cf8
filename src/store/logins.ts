import { useEffect, useEffectEvent } from 'react';
import { reportError } from '#/platform/reportError';
import { store, useAppSelector } from './store';

/** Whether a user is signed in, for code outside of components. */
export const isSignedIn = () => store.getState().authReducer.isLogin;

export const useIsLogin = () => useAppSelector(({ authReducer }) => authReducer.isLogin);

/** Whether the shop service has answered the sign-in, too. New users may have got no token. */
export const useIsShopLogin = () => useAppSelector(({ userReducer }) => userReducer.isLogin);

/** The login's token, '' for guests: a key for requests whose answers contain the user's likes or purchases. */
export const useViewer = () => useAppSelector(({ authReducer: { tokenObj } }) => tokenObj && tokenObj.Token);

const callbacks = new Set<() => void>();

/** Calls `act` whenever a login ends, while the store still holds the login. Returns the function that unsubscribes. */
export function beforeLoginEnds(act: () => void) {
  callbacks.add(act);
  return () => void callbacks.delete(act);
}

/** Calls `act` when the login ends, before private screens close, so that an editor can still save its work. */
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
