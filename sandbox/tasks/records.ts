import type { BeeLevel } from '#/net/contract/tasks';

const TITLES = ['普通用戶', '青銅合夥人', '白銀合夥人', '黃金合夥人', '鉑金合夥人', '鑽石合夥人'];

export const beeLevels: BeeLevel[] = TITLES.map((AdminReward, level) => ({
  UpgradeFee: level * level * 100000,
  UpgradeCondition: level * level * 50000,
  AdminReward,
  EnjoymentLevel: level,
  HashRateRatio: level * 5,
  IntegralExchangeRatio: 30 - level * 5,
  NodeReward: level * 2,
  P2PEstimatedIncome: level * 1200,
}));
