import { followTask, setLiveTaskCacheStatus } from '#/features/tasks';
import type { DailyTaskReward } from '#/net/contract/tasks';

/** Tells the short videos how many people the user has followed today, and whether that is enough. */
export function noteFollowTask({ Attention, AttentionTotal }: Partial<DailyTaskReward> = {}) {
  followTask.dailyFollow2Users = Attention ?? 0;
  followTask.isTaskFollow2Users = Attention === AttentionTotal;
}

/** Tells the live rooms whether they have to count the time. */
export const noteLiveTask = ({ WatchLive, WatchLiveTotal }: Partial<DailyTaskReward> = {}) =>
  setLiveTaskCacheStatus(WatchLive !== WatchLiveTotal);
