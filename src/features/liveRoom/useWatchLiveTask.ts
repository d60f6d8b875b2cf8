import { useEffect, useRef } from 'react';
import { onUserBehavior } from '#/features/behaviour';
import { getSysConfigValueByKey } from '#/features/sysConfig';
import { DEFAULT_LIVE_MINUTES, getLiveTaskCacheStatus } from '#/features/tasks';
import { useStackNavigation } from '#/navigation';
import { reportError } from '#/platform/reportError';
import { useIsLogin } from '#/store/logins';

/** Counts the seconds of `isWatching` for the daily task, and reports it once. Rooms include the player's pauses. */
export function useWatchLiveTask(isWatching: boolean) {
  const isLogin = useIsLogin();
  const navigation = useStackNavigation();
  const progress = useRef({ seconds: 0, isReported: false });

  useEffect(() => {
    if (!isWatching || !isLogin || progress.current.isReported) return;
    let timer: ReturnType<typeof setInterval> | undefined;
    let isOver = false;

    function tick() {
      // Read each time, as the settings may still be loading at first.
      const minutes = Number(getSysConfigValueByKey('watchLiveDuration')) || DEFAULT_LIVE_MINUTES;
      progress.current.seconds += 1;
      if (progress.current.seconds < minutes * 60) return;
      clearInterval(timer);
      progress.current.isReported = true;
      void onUserBehavior({ watchLiveDuration: minutes, navigation });
    }

    getLiveTaskCacheStatus().then((isTaskOpen) => {
      if (isTaskOpen && !isOver) timer = setInterval(tick, 1000);
    }, reportError);
    return () => {
      isOver = true;
      clearInterval(timer);
    };
  }, [isWatching, isLogin, navigation]);
}
