import type { Call } from './call';

export interface WalletTotals {
  TotalAmount: number;
  TotalHoney: number;
  TotalGold: number;
  TotalIntegration: number;
  TotalHashRate: number;
  TotalPaymentAmount: number;
  TotalMIRELCOIN: number;
}

export interface WalletCalls {
  '/UserHandler/AmountStat': Call<object, { Data: WalletTotals }>;
}
