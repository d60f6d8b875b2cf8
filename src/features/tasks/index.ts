export { countTaskFollow, followTask } from './followTask';
export {
  cleanLiveTaskCacheStatus,
  getLiveTaskCacheStatus,
  setLiveTaskCacheStatus,
  setLiveTaskStatus,
  TASK_LIVE_PLAYER,
} from './liveTask';
