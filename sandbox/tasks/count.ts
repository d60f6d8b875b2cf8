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
  const today: Record<string, Task> = DAILY;
  const ever: Record<string, Task> = FIRST;
  for (const [task, done, kind] of [
    [today[name], doneToday(user, world), name === 'Comment' || name === 'Like' ? `Daily_${name}` : name],
    [ever[name], user.tasks.first, name],
  ] as const) {
    if (!task) continue;
    done[name] = (done[name] ?? 0) + 1;
    if (done[name] !== task.total) continue;
    book(world, user, { asset: 'HashRate', amount: task.reward, kind, remark: task.remark });
  }
}
