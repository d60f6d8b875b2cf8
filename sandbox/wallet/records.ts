import type { HoneyRechargeConfig } from '#/net/contract/wallet';

export const vipPlans = [
  { ID: 1, Name: 'VIP 月卡', days: 31, Price: 3800, ShowPrice: 4800 },
  { ID: 2, Name: 'VIP 季卡', days: 93, Price: 9800, ShowPrice: 14400 },
  { ID: 3, Name: 'VIP 年卡', days: 366, Price: 33800, ShowPrice: 57600 },
].map((plan) => ({ ...plan, LocalCurrency: 'CNY', LocalCurrencyPrice: Math.round(plan.Price * 0.92) }));

export const COIN_HUNDREDTHS_PER_CENT = 10;

export const honeyRecharges: HoneyRechargeConfig[] = [600, 3000, 6800, 12800, 32800, 64800].map((Amount, index) => ({
  ID: index + 1,
  Amount,
  HoneyAmount: Amount * COIN_HUNDREDTHS_PER_CENT,
}));

/** The annual interest rate of the balance treasure. */
export const treasureRate = 0.0365;

export const banks = [
  { code: '0104', name: '中國銀行' },
  { code: '0102', name: '中國工商銀行' },
  { code: '0105', name: '中國建設銀行' },
  { code: '0103', name: '中國農業銀行' },
  { code: '0308', name: '招商銀行' },
  { code: '0301', name: '交通銀行' },
  { code: '0303', name: '中國光大銀行' },
  { code: '0309', name: '興業銀行' },
  { code: '0302', name: '中信銀行' },
  { code: '0304', name: '華夏銀行' },
  { code: '0305', name: '中國民生銀行' },
  { code: '0306', name: '廣發銀行' },
  { code: '0310', name: '上海浦東發展銀行' },
  { code: '0318', name: '平安銀行' },
  { code: '0403', name: '北京銀行' },
  { code: '0408', name: '寧波銀行' },
  { code: '0100', name: '中國郵政儲蓄銀行' },
  // A bank for which the app has no logo.
  { code: '0316', name: '浙商銀行' },
];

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
