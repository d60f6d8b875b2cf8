import type { Routes } from '../route';

export type TokenWalletParams = {
  wallet: undefined;
  Token: undefined;
  TokenDetail: { type: 1 | 2 | 3; name: 'MIRELCOIN' | 'BNB' | 'USDT' };
  TokenSecondDetail: undefined;
  WalletSettings: undefined;
  UpdatePassword: undefined;
  ResetPassword: { type?: number } | undefined;
  ReceivePayment: undefined;
  TransferAccounts: { transferAddress?: string; isToken?: boolean } | undefined;
  TransferConfirm: undefined;
  IntegrationToMIRELCOIN: undefined;
  Withdraw: undefined;
  WithdrawRecord: undefined;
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
