export { countTaskFollow, followTask } from './followTask';
export { DEFAULT_LIVE_MINUTES } from './liveMinutes';
export { getLiveTaskCacheStatus, noteLiveTask, setLiveTaskCacheStatus, setLiveTaskStatus } from './liveTask';
