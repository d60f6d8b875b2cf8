import { useEffect } from 'react';
import { useAppState } from '#/platform/lifecycle/appState';
import { useIsLogin } from '#/store/logins';
import { setLiveTaskStatus } from '#/features/tasks';

/** Stores whether today's task of watching live rooms is still open. */
export function useLiveTask() {
  const isLogin = useIsLogin();
  const isActive = useAppState() === 'active';
  useEffect(() => {
    if (isLogin && isActive) setLiveTaskStatus();
  }, [isLogin, isActive]);
}
