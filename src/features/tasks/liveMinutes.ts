/** Minutes of watching that complete the daily live task, unless the system configuration has others. */
export const DEFAULT_LIVE_MINUTES = 3;
