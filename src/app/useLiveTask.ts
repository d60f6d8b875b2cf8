import { useEffect } from 'react';
import { useAppState } from '#/platform/appState';
import { useAppSelector } from '#/store/store';

/** Notes whether today's task of watching live rooms is still open. */
export function useLiveTask() {
  const isLogin = useAppSelector(({ authReducer }) => authReducer.isLogin);
  const isActive = useAppState() === 'active';
  useEffect(() => {
    // The reports bring their own ciphers, which the first tab does without.
    if (isLogin && isActive) import('#/utils/behaviour').then(({ setLiveTaskStatus }) => setLiveTaskStatus());
  }, [isLogin, isActive]);
}
