export { countTaskFollow, followTask } from './followTask';
export { getLiveTaskCacheStatus, setLiveTaskCacheStatus, setLiveTaskStatus } from './liveTask';
