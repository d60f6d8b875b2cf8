import type { DailyTaskReward } from '#/net/contract/tasks';
import { getTaskReward } from '#/net/endpoints/tasks';
import { isSuccess } from '#/net/returnCodes';
import { currentLogin } from '#/net/session';
import { withRetry } from '#/net/withRetry';
import { reportError } from '#/platform/reportError';
import { appStorage } from '#/store/appStorage';
import { parseObj } from '#/utils/text/json';

/** Storage key of whether today's task of watching live broadcasts is still open. */
const TASK_LIVE_PLAYER = 'TASK_LIVE_PLAYER';

/** Stores the state of the task without waiting for the result. */
export function setLiveTaskCacheStatus(isTaskLive: boolean) {
  appStorage.setItem(TASK_LIVE_PLAYER, { isTaskLive }).catch(reportError);
}

export async function getLiveTaskCacheStatus() {
  const stored = await appStorage.getItem(TASK_LIVE_PLAYER);
  return !!parseObj(stored ?? '', 'isTaskLive');
}

export const cleanLiveTaskCacheStatus = () => appStorage.removeItem(TASK_LIVE_PLAYER);

/** Stores whether live rooms count watching time for the daily task; they do not if its counters are missing. */
export function noteLiveTask({ WatchLive = 0, WatchLiveTotal = 0 }: Partial<DailyTaskReward> = {}) {
  setLiveTaskCacheStatus(WatchLive < WatchLiveTotal);
}

/** Loads and stores whether today's task of watching live broadcasts is still open; after a failure it is not. */
export async function setLiveTaskStatus() {
  const login = currentLogin();
  const answer = await withRetry(() => getTaskReward({ body: {}, showError: false })).catch(reportError);
  if (!login.isCurrent()) return;
  noteLiveTask(isSuccess(answer) ? answer.Data?.DailyTaskReward : undefined);
}
