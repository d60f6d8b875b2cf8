import { followTask, setLiveTaskCacheStatus } from '#/features/tasks';
import type { DailyTaskReward } from '#/net/contract/tasks';

type Counters = Partial<Record<string, number>>;

/** How often a task has been done and is asked for; with the same count it is complete. */
export const progressOf = ({ name }: { name: string }, counters: Counters = {}) => ({
  done: counters[name] ?? 0,
  total: counters[`${name}Total`] ?? 1,
});

/** Tells the short videos how many people the user has followed today, and whether that is enough. */
export function noteFollowTask(today?: Partial<DailyTaskReward>) {
  const { done, total } = progressOf({ name: 'Attention' }, today);
  followTask.dailyFollow2Users = done;
  followTask.isTaskFollow2Users = done === total;
}

/** Tells the live rooms whether they have to count the time. */
export function noteLiveTask(today?: Partial<DailyTaskReward>) {
  const { done, total } = progressOf({ name: 'WatchLive' }, today);
  setLiveTaskCacheStatus(done !== total);
}
