import type { BeeLevel } from '#/net/contract/tasks';

const HIGHEST_LEVEL = 30;

/** The index is the level. Money and coins are hundredths. */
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
