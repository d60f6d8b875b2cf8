export { BHVStat, getBrowseDuration, onUserBehavior, reportADInfo, reportVideoADInfo } from './behaviour';
export { Browsing } from './Browsing';
