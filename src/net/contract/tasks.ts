import type { Call } from './call';

export interface TaskCalls {
  '/UserHandler/TaskReward': Call<object, { Data: { DailyTaskReward: { WatchLive: number; WatchLiveTotal: number } } }>;
}
