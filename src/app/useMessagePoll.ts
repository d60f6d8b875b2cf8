import { useEffect } from 'react';
import { useAppState } from '#/platform/lifecycle/appState';
import { useIsLogin } from '#/store/logins';
import { getUserMessageCache } from '#/store/slices/messageReducer';
import { useAppDispatch } from '#/store/store';
import { quietly } from '#/utils/notices';

const INTERVAL = 30000;

/** Polls the numbers of unread notices while a user is signed in and the app is active. */
export function useMessagePoll() {
  const dispatch = useAppDispatch();
  const isLogin = useIsLogin();
  const isActive = useAppState() === 'active';

  useEffect(() => {
    if (!isLogin || !isActive) return;
    const poll = () => quietly(() => getUserMessageCache(dispatch));
    poll();
    const timer = setInterval(poll, INTERVAL);
    return () => clearInterval(timer);
  }, [isLogin, isActive, dispatch]);
}
