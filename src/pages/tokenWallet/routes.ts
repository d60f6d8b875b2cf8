import type { Routes } from '../route';

export type TokenWalletParams = {
  wallet: object | undefined;
  Token: object | undefined;
  TokenDetail: object | undefined;
  TokenSecondDetail: object | undefined;
  WalletSettings: object | undefined;
  UpdatePassword: object | undefined;
  ResetPassword: object | undefined;
  ReceivePayment: object | undefined;
  TransferAccounts: object | undefined;
  TransferConfirm: object | undefined;
  IntegrationToMIRELCOIN: object | undefined;
  Withdraw: object | undefined;
  WithdrawRecord: object | undefined;
};

export const tokenWalletRoutes: Routes<TokenWalletParams> = {
  wallet: { title: '錢包' },
  Token: { title: '我的貨幣' },
  TokenDetail: { title: '代幣詳情' },
  TokenSecondDetail: { title: '代幣二級詳情' },
  WalletSettings: { title: '錢包設置' },
  UpdatePassword: { title: '修改安全密碼' },
  ResetPassword: { title: '重置安全密碼' },
  ReceivePayment: { title: '錢包收款' },
  TransferAccounts: { title: '轉賬' },
  TransferConfirm: { title: '確認轉賬' },
  IntegrationToMIRELCOIN: { title: '積分兌換' },
  Withdraw: { title: '提幣' },
  WithdrawRecord: { title: '提幣記錄' },
};
