import type { Call } from './call';

/** What a partner level asks for and gives; the list's index is the level. */
export interface BeeLevel {
  /** Hundredths of a gold coin. */
  UpgradeFee: number;
  /** Hundredths of HK$. */
  UpgradeCondition: number;
  AdminReward: string;
  EnjoymentLevel: number;
  HashRateRatio?: number;
  IntegralExchangeRatio?: number;
  NodeReward?: number;
  P2PEstimatedIncome?: number;
}

/** The user's totals; money, coins and points in hundredths. */
export interface WalletTotals {
  TotalAmount: number;
  TotalHashRate: number;
  TotalGold: number;
  TotalHoney: number;
  TotalIntegration: number;
  TotalPaymentAmount: number;
  TotalMIRELCOIN: number;
}

export interface BankCard {
  ID: number;
  /** Four digits; they choose the bank's logo and colour. */
  BankCode: string;
  BankName: string;
  Card: string;
}

/** A wallet address that balance is withdrawn to. */
export interface WalletAddress {
  ID: number;
  Address: string;
  Chain: string;
  CreatedAt: string;
}

/** Totals of the balance treasure, in cents. */
export interface YuebaoTotal {
  YuebaoTotal: number;
  YuebaoTotalIncome: number;
  YuebaoYesterdayIncome: number;
}

/** Token balances and their worth in CNY, as decimal texts. */
export interface CoinTotal {
  BalanceBNB: string;
  BalanceBNBCny: string;
  BalanceMIRELCOIN: string;
  BalanceMIRELCOINCny: string;
  BalanceUSDT: string;
  BalanceUSDTCny: string;
}

/** Where tokens are sent to recharge the token wallet. */
export interface CoinRechargeInfo {
  BscAddress: string;
  Chain: string;
}

export interface CoinBill {
  /** 1 comes in, everything else goes out. */
  Type: number;
  Amount: string;
  CoinType: 'MIRELCOIN' | 'BNB' | 'USDT';
  From: string;
  To: string;
  NetworkFee: string;
  Gas: string;
  Remark: string;
  CreatedAt: string;
}

export interface WalletCalls {
  '/Bee/LevelConfigs': Call<object, { Data?: BeeLevel[] }>;
  '/UserHandler/AmountStat': Call<object, { Data: WalletTotals }>;
}
