import dayjs from 'dayjs';
import { book } from '../wallet/ledger';
import type { User, World } from '../world';
import { DAILY, FIRST, type Task } from './records';

type TaskName = keyof typeof DAILY | keyof typeof FIRST;

/** The user's daily task counters, which are reset at midnight. */
export function doneToday({ tasks }: User, world: World) {
  const day = dayjs(world.now()).format('YYYYMMDD');
  if (tasks.day !== day) Object.assign(tasks, { day, daily: {} });
  return tasks.daily;
}

/** Counts an action towards its daily and its one-time task, and credits the reward of a task that is complete. */
export function countTask(world: World, user: User, name: TaskName) {
  const daily: Partial<Record<TaskName, Task>> = DAILY;
  const first: Partial<Record<TaskName, Task>> = FIRST;
  function count(task: Task | undefined, done: Record<string, number>, kind: string) {
    if (!task) return;
    done[name] = (done[name] ?? 0) + 1;
    if (done[name] !== task.total) return;
    book(world, user, { asset: 'HashRate', amount: task.reward, kind, remark: task.remark });
  }
  // The prefix distinguishes the daily reward from the one-time reward of the same name.
  count(daily[name], doneToday(user, world), name in first ? `Daily_${name}` : name);
  count(first[name], user.tasks.first, name);
}
