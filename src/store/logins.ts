import { useEffect, useEffectEvent } from 'react';
import { ignoreError } from '#/platform/ignoreError';
import { store, useAppSelector } from './store';

/** Somebody is signed in, at this moment. */
export const isSignedIn = () => store.getState().authReducer.isLogin;

/** Somebody is signed in. */
export const useIsLogin = () => useAppSelector(({ authReducer }) => authReducer.isLogin);

/** The login holds at the shop service, too, which takes a moment longer. */
export const useIsShopLogin = () => useAppSelector(({ userReducer }) => userReducer.isLogin);

const lastActs = new Set<() => void>();

/** Acts when a login ends, for whatever reason, while the store still tells whose it is. Answers the call that forgets it. */
export function beforeLoginEnds(act: () => void) {
  lastActs.add(act);
  return () => void lastActs.delete(act);
}

/** The same for as long as the screen stands. It goes itself right afterwards, so what it must not lose is saved here. */
export function useBeforeLoginEnds(act: () => void) {
  const newest = useEffectEvent(act);
  useEffect(() => beforeLoginEnds(() => newest()), []);
}

export function runLastActs() {
  for (const act of lastActs) {
    try {
      act();
    } catch (error) {
      // The login ends all the same.
      ignoreError(error);
    }
  }
}
