export { countTaskFollow, followTask } from './followTask';
export { getLiveTaskCacheStatus, noteLiveTask, setLiveTaskCacheStatus, setLiveTaskStatus } from './liveTask';
