import type { Routes } from '../route';
import type { TokenName, TokenType } from './tokens';

export type TokenWalletParams = {
  wallet: undefined;
  Token: undefined;
  TokenDetail: { type: TokenType; name: TokenName };
  TokenSecondDetail: undefined;
  WalletSettings: undefined;
  UpdatePassword: undefined;
  /** `type` is 1 to set the first password; otherwise the old one is reset. */
  ResetPassword: { type?: number } | undefined;
  ReceivePayment: undefined;
  /** With `isToken`, the screen leads back to `Token`. */
  TransferAccounts: { transferAddress?: string; isToken?: boolean } | undefined;
  TransferConfirm: undefined;
  IntegrationToMIRELCOIN: undefined;
  Withdraw: undefined;
  WithdrawRecord: undefined;
};

export const tokenWalletRoutes: Routes<TokenWalletParams> = {
  wallet: { title: '我的錢包', needsUser: true, screen: () => import('./income/WalletIncomeScreen') },
  Token: { title: 'MIRELCOIN', screen: () => import('./home/TokenScreen') },
  TokenDetail: { title: '详情', screen: () => import('./bills/TokenDetailScreen') },
  TokenSecondDetail: { title: '交易詳情', screen: () => import('./bills/TokenSecondDetailScreen') },
  WalletSettings: { title: '錢包設置', needsUser: true, screen: () => import('./password/WalletSettingsScreen') },
  UpdatePassword: { title: '修改安全密碼', screen: () => import('./password/UpdatePasswordScreen') },
  ResetPassword: { title: '重置安全密碼', needsUser: true, screen: () => import('./password/ResetPasswordScreen') },
  ReceivePayment: { title: '收款', screen: () => import('./receive/ReceivePaymentScreen') },
  TransferAccounts: { title: '轉賬', needsUser: true, screen: () => import('./transfer/TransferAccountsScreen') },
  TransferConfirm: { title: '轉賬', screen: () => import('./transfer/TransferConfirmScreen') },
  IntegrationToMIRELCOIN: {
    title: '積分兌換',
    needsUser: true,
    screen: () => import('./exchange/IntegrationToMIRELCOINScreen'),
  },
  Withdraw: { title: '提幣', needsUser: true, screen: () => import('./income/OrlvaneWithdrawScreen') },
  WithdrawRecord: { title: '提現記錄', screen: () => import('./income/OrlvaneWithdrawRecordScreen') },
};
