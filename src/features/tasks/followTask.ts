/** Today's follows and whether they complete the daily task, as loaded by the task screen and then counted here. */
export const followTask = { dailyFollow2Users: 0, isTaskFollow2Users: false };

const FOLLOWS_NEEDED = 2;

/** Counts a follow for the daily task; returns whether the task is now completed. */
export function countTaskFollow() {
  if (followTask.isTaskFollow2Users) return false;
  followTask.dailyFollow2Users += 1;
  followTask.isTaskFollow2Users = followTask.dailyFollow2Users >= FOLLOWS_NEEDED;
  return followTask.isTaskFollow2Users;
}
