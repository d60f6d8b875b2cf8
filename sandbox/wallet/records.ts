import type { HoneyRechargeConfig, VipConfig } from '#/net/contract/wallet';

const plan = (
  ID: number,
  Name: string,
  days: number,
  Price: number,
  ShowPrice: number,
): VipConfig & { days: number } => ({
  ID,
  Name,
  days,
  Price,
  ShowPrice,
  LocalCurrency: 'CNY',
  LocalCurrencyPrice: Math.round(Price * 0.92),
});

export const vipPlans = [
  plan(1, 'VIP 月卡', 31, 3800, 4800),
  plan(2, 'VIP 季卡', 93, 9800, 14400),
  plan(3, 'VIP 年卡', 366, 33800, 57600),
];

/** The number of hundredths of a gold coin per cent. */
export const COINS_PER_CENT = 10;

export const honeyRecharges: HoneyRechargeConfig[] = [600, 3000, 6800, 12800, 32800, 64800].map((Amount, index) => ({
  ID: index + 1,
  Amount,
  HoneyAmount: Amount * COINS_PER_CENT,
}));

/** The annual interest rate of the balance treasure. */
export const treasureRate = 0.0365;

export const banks = [
  ['0104', '中國銀行'],
  ['0102', '中國工商銀行'],
  ['0105', '中國建設銀行'],
  ['0103', '中國農業銀行'],
  ['0308', '招商銀行'],
  ['0301', '交通銀行'],
  ['0303', '中國光大銀行'],
  ['0309', '興業銀行'],
  ['0302', '中信銀行'],
  ['0304', '華夏銀行'],
  ['0305', '中國民生銀行'],
  ['0306', '廣發銀行'],
  ['0310', '上海浦東發展銀行'],
  ['0318', '平安銀行'],
  ['0403', '北京銀行'],
  ['0408', '寧波銀行'],
  ['0100', '中國郵政儲蓄銀行'],
  // A bank for which the app has no logo.
  ['0316', '浙商銀行'],
].map(([code = '', name = '']) => ({ code, name }));

export const rechargeTiers = [100, 300, 500, 1000, 2000, 5000].map((dollars, index) => ({
  id: index + 1,
  name: `${dollars}元`,
  price: dollars * 100,
}));

/** A payment through a payment app or PayPal. Amounts are in cents. */
export interface Payment {
  id: string;
  title: string;
  amount: number;
  isPaid: boolean;
  /** Called after the payment, to credit what was bought. */
  deliver: () => void;
}
