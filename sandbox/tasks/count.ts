import { dayOf } from '../dates';
import type { User, World } from '../world';
import { book } from '../wallet/ledger';

interface Task {
  /** How often it is asked for. */
  total: number;
  /** The computing power that it earns, in hundredths. */
  reward: number;
  /** What its bill says. */
  remark: string;
}

export const DAILY = {
  WatchLive: { total: 1, reward: 300, remark: '每日觀看直播' },
  Attention: { total: 2, reward: 200, remark: '每日關註2個用戶' },
  Comment: { total: 2, reward: 200, remark: '每日評論2次視頻' },
  Like: { total: 2, reward: 100, remark: '每日點贊2次視頻' },
} satisfies Record<string, Task>;

/** Earned once in a lifetime. */
export const FIRST = {
  BecomeBee: { total: 1, reward: 5000, remark: '成為合夥人獎勵算力' },
  Comment: { total: 1, reward: 500, remark: '首次評論視頻' },
  Like: { total: 1, reward: 300, remark: '首次點贊視頻' },
  UploadVideo: { total: 1, reward: 1000, remark: '首次上傳視頻' },
  GiveVideo: { total: 1, reward: 800, remark: '首次打賞視頻' },
  Recharge: { total: 1, reward: 2000, remark: '首次充值' },
} satisfies Record<string, Task>;

type TaskName = keyof typeof DAILY | keyof typeof FIRST;

/** What somebody has done today; it begins anew at midnight. */
export function doneToday({ tasks }: User, world: World) {
  const day = dayOf(world.now());
  if (tasks.day !== day) Object.assign(tasks, { day, daily: {} });
  return tasks.daily;
}

/** Notes that somebody has done what a task asks for, and books the reward when that completes it. */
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
