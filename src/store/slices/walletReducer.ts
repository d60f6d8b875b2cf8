import type {
  BankCard,
  Bill,
  CoinBill,
  CoinRechargeInfo,
  CoinTotal,
  WalletAddress,
  YuebaoTotal,
} from '#/net/contract/wallet';
import { openReducer } from '../openReducer';
import { reduxLogout } from './authReducer';

const initialState = {
  userBanks: [] as BankCard[],
  userWalletAddress: [] as WalletAddress[],
  yuebao: { YuebaoTotal: 0, YuebaoTotalIncome: 0, YuebaoYesterdayIncome: 0 } as YuebaoTotal,
  goldCoinList: [] as Bill[],
  coinTotal: {
    BalanceBNB: '0',
    BalanceBNBCny: '0',
    BalanceMIRELCOIN: '0',
    BalanceMIRELCOINCny: '0',
    BalanceUSDT: '0',
    BalanceUSDTCny: '0',
  } as CoinTotal,
  coinRechargeInfo: { BscAddress: '', Chain: '' } as Partial<CoinRechargeInfo>,
  /** The token transaction that its own screen shows. */
  tokenSecondItems: {} as Partial<CoinBill>,
};

export type WalletState = typeof initialState;

export const walletReducer = openReducer(initialState, (builder) => builder.addCase(reduxLogout, () => initialState));
