import type { Routes } from '../route';

export type WalletParams = {
  vip: object | undefined;
  liveIncome: object | undefined;
  selfRecharge: object | undefined;
  userAccount: object | undefined;
  bankCardBind: object | undefined;
  bankCardList: object | undefined;
  bankCardSupport: object | undefined;
  cashWithdrawal: object | undefined;
  cashWithdrawalList: object | undefined;
  cashWithdrawalStatus: object | undefined;
  purchaseHoney: object | undefined;
  walletMax: object | undefined;
  walletMaxAddress: object | undefined;
  walletMaxDetail: object | undefined;
  WalletMaxDetailPro: object | undefined;
  BankCardBindPro: object | undefined;
  WithdrawalRecords: object | undefined;
  BankCardWithdrawal: object | undefined;
  WalletTransfer: object | undefined;
  WalletBalance: object | undefined;
  WalletBalanceDetail: object | undefined;
  TradingRules: object | undefined;
  HoneyRechargeRecords: object | undefined;
};

export const walletRoutes: Routes<WalletParams> = {
  vip: { title: '會員' },
  liveIncome: { title: '直播收益' },
  selfRecharge: { title: '充值' },
  userAccount: { title: '賬戶余額' },
  bankCardBind: { title: '綁定銀行卡' },
  bankCardList: { title: '我的銀行卡' },
  bankCardSupport: { title: '支持銀行' },
  cashWithdrawal: { title: '提現' },
  cashWithdrawalList: { title: '提現記錄' },
  cashWithdrawalStatus: { title: '提現狀態' },
  purchaseHoney: { title: '購買金幣' },
  walletMax: { title: '錢包中心' },
  walletMaxAddress: { title: '錢包地址' },
  walletMaxDetail: { title: '資產明細' },
  WalletMaxDetailPro: { title: '賬單明細' },
  BankCardBindPro: { title: '添加銀行卡' },
  WithdrawalRecords: { title: '提現記錄' },
  BankCardWithdrawal: { title: '提現到銀行卡' },
  WalletTransfer: { title: '資產劃轉' },
  WalletBalance: { title: '余額寶' },
  WalletBalanceDetail: { title: '余額寶明細' },
  TradingRules: { title: '交易規則' },
  HoneyRechargeRecords: { title: '金幣充值記錄' },
};
