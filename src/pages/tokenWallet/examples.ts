import type { Examples } from '../route';
import type { TokenWalletParams } from './routes';

export const examples: Examples<TokenWalletParams> = {
  wallet: undefined,
  Token: undefined,
  TokenDetail: { type: 2, name: 'BNB' },
  TokenSecondDetail: undefined,
  WalletSettings: undefined,
  UpdatePassword: undefined,
  ResetPassword: { type: 1 },
  ReceivePayment: undefined,
  TransferAccounts: undefined,
  TransferConfirm: undefined,
  IntegrationToMIRELCOIN: undefined,
  Withdraw: undefined,
  WithdrawRecord: undefined,
};
