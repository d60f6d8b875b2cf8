/** Today's task of following two people, as the task screen last saw it. */
export const followTask = { dailyFollow2Users: 0, isTaskFollow2Users: false };

const FOLLOWS_NEEDED = 2;

/** Counts a follow towards the task, and answers whether it is the one that completes it. */
export function countTaskFollow() {
  if (followTask.isTaskFollow2Users) return false;
  followTask.dailyFollow2Users += 1;
  followTask.isTaskFollow2Users = followTask.dailyFollow2Users >= FOLLOWS_NEEDED;
  return followTask.isTaskFollow2Users;
}
