import type { DailyTaskReward, FirstTaskReward, ItemBehavior } from '#/net/contract/tasks';
import { decipher } from '../cipher';
import { main, refuse } from '../service';
import { countTask, doneToday } from './count';
import { DAILY, FIRST } from './records';

const counters = (tasks: typeof DAILY | typeof FIRST, done: Record<string, number>) =>
  Object.fromEntries(
    Object.entries(tasks).flatMap(([task, { total, reward }]) => [
      [task, Math.min(done[task] ?? 0, total)],
      [`${task}Total`, total],
      [`${task}HashRate`, reward],
    ]),
  );

main('/UserHandler/TaskReward', ({ user, world }) => ({
  Data: {
    DailyTaskReward: counters(DAILY, doneToday(user, world)) as DailyTaskReward,
    FirstTaskReward: counters(FIRST, user.tasks.first) as FirstTaskReward,
  },
}));

/** Checks a task report's proof: the encrypted JSON of its other fields. */
function checkProof(code: string, report: object) {
  if (decipher(code) !== JSON.stringify(report)) refuse(1001, '參數錯誤');
}

const SCORES: Partial<Record<ItemBehavior['BhvType'], number>> = { browse: 1, browsing: 1, comment: 3, share: 5 };
const REWARDED_REPORTS_PER_DAY = 50;

main('/Item/ItemHandler/BhvStat', ({ body: { Code, ItemID, BhvType, ItemType }, user, world }) => {
  checkProof(Code, { ItemID, BhvType, ItemType });
  const score = SCORES[BhvType] ?? 0;
  const today = doneToday(user, world);
  today.reports = (today.reports ?? 0) + 1;
  if (!score || today.reports > REWARDED_REPORTS_PER_DAY) return { GetScore: 0 };
  user.info.Integral += score;
  user.wallet.integrals.unshift({
    Describe: '瀏覽獎勵',
    Type: 1,
    Amount: score,
    CreateAt: Math.floor(world.now() / 1000),
  });
  return { GetScore: score };
});

main('/UserHandler/Behavior', ({ body: { Code, BhvType }, user, world }) => {
  checkProof(Code, { BhvType });
  countTask(world, user, BhvType);
  return {};
});

main('/UserHandler/SetBoxesInfo', () => ({}));

main('/Bee/LevelConfigs', ({ world }) => ({ Data: world.beeLevels }));

main('/UserHandler/ApplyNodeVIP', ({ body, user, world }) => {
  if (!body.Name || !body.Phone) refuse(1001, '請填寫完整資料');
  world.inbox.push({ from: user.info.ID, subject: 'operation centre', content: body });
  return {};
});
