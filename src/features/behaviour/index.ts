export { reportADInfo, reportVideoADInfo } from './advertReports';
export { BHVStat, onUserBehavior } from './behaviour';
export { Browsing } from './Browsing';
