import { followTask } from '#/features/tasks';
import type { DailyTaskReward } from '#/net/contract/tasks';

export type Counters = Partial<Record<string, number>>;

/** How often a task has been done, and how often it has to be done. */
export const progressOf = (name: string, counters: Counters = {}) => ({
  done: counters[name] ?? 0,
  total: counters[`${name}Total`] ?? 1,
});

/** Tells the short video screens how many people the user has followed today, for the daily follow task. */
export function noteFollowTask(today?: Partial<DailyTaskReward>) {
  const { done, total } = progressOf('Attention', today);
  followTask.dailyFollow2Users = done;
  followTask.isTaskFollow2Users = done >= total;
}
