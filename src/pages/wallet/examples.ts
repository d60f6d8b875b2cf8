import type { Examples } from '../route';
import type { WalletParams } from './routes';

export const examples: Examples<WalletParams> = {
  vip: undefined,
  liveIncome: undefined,
  selfRecharge: undefined,
  userAccount: undefined,
  bankCardBind: undefined,
  bankCardList: undefined,
  bankCardSupport: undefined,
  cashWithdrawal: undefined,
  cashWithdrawalList: undefined,
  cashWithdrawalStatus: undefined,
  purchaseHoney: undefined,
  walletMax: undefined,
  walletMaxAddress: undefined,
  walletMaxDetail: { type: 2, name: '金幣' },
  WalletMaxDetailPro: undefined,
  BankCardBindPro: undefined,
  WithdrawalRecords: undefined,
  BankCardWithdrawal: { kind: 2 },
  WalletTransfer: { value: 0 },
  WalletBalance: undefined,
  WalletBalanceDetail: undefined,
  TradingRules: undefined,
  HoneyRechargeRecords: undefined,
};
