import type { BeeLevel } from '#/net/contract/tasks';

/** As in the app. Not imported, because the sandbox uses only the app's types. */
const HIGHEST_LEVEL = 30;

/** The partner levels by number. */
export const beeLevels: BeeLevel[] = Array.from({ length: HIGHEST_LEVEL + 1 }, (_, level) => ({
  UpgradeFee: level * 20000,
  UpgradeCondition: Math.max(0, level - 1) * 50000,
  AdminReward: `${level}%`,
  EnjoymentLevel: level,
  HashRateRatio: 40 + level * 2,
  IntegralExchangeRatio: Math.max(5, 30 - level * 5),
  NodeReward: Math.floor(level / 5) * 2,
  P2PEstimatedIncome: level * 1200,
}));

export interface Task {
  /** How often the task must be done. */
  total: number;
  /** The reward in hundredths of computing power. */
  reward: number;
  /** The description of the reward's transaction. */
  remark: string;
}

export const DAILY = {
  WatchLive: { total: 1, reward: 300, remark: '每日觀看直播' },
  Attention: { total: 2, reward: 200, remark: '每日關註2個用戶' },
  Comment: { total: 2, reward: 200, remark: '每日評論2次視頻' },
  Like: { total: 2, reward: 100, remark: '每日點贊2次視頻' },
} satisfies Record<string, Task>;

/** Tasks that are rewarded only once per user; the service calls them "first" tasks. */
export const FIRST = {
  BecomeBee: { total: 1, reward: 5000, remark: '成為合夥人獎勵算力' },
  Comment: { total: 1, reward: 500, remark: '首次評論視頻' },
  Like: { total: 1, reward: 300, remark: '首次點贊視頻' },
  UploadVideo: { total: 1, reward: 1000, remark: '首次上傳視頻' },
  GiveVideo: { total: 1, reward: 800, remark: '首次打賞視頻' },
  Recharge: { total: 1, reward: 2000, remark: '首次充值' },
} satisfies Record<string, Task>;
