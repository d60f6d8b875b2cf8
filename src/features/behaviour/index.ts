export { BHVStat, getBrowseDuration, onUserBehavior, reportADInfo, reportVideoADInfo } from './behaviour';
