import type { HoneyRecharge, VipPlan } from '#/net/contract/wallet';

const plan = (
  ID: number,
  Name: string,
  days: number,
  Price: number,
  ShowPrice: number,
): VipPlan & { days: number } => ({
  ...{ ID, Name, days, Price, ShowPrice },
  LocalCurrency: 'CNY',
  LocalCurrencyPrice: Math.round(Price * 0.92),
});

export const vipPlans = [
  plan(1, 'VIP 月卡', 31, 3800, 4800),
  plan(2, 'VIP 季卡', 93, 9800, 14400),
  plan(3, 'VIP 年卡', 366, 33800, 57600),
];

export const honeyRecharges: HoneyRecharge[] = [600, 3000, 6800, 12800, 32800, 64800].map((Amount, at) => ({
  ID: at + 1,
  Amount,
  HoneyAmount: Amount * 10,
}));

/** The yearly rate of the balance treasure. */
export const treasureRate = 0.0365;
