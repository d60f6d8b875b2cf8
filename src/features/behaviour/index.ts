export { reportADInfo, reportVideoADInfo } from './advertReports';
export { BHVStat, getBrowseDuration, onUserBehavior } from './behaviour';
export { Browsing } from './Browsing';
