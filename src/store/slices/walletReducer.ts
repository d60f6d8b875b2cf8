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

interface WalletState {
  userBanks: BankCard[];
  userWalletAddress: WalletAddress[];
  yuebao: YuebaoTotal;
  goldCoinList: Bill[];
  coinTotal: CoinTotal;
  coinRechargeInfo: Partial<CoinRechargeInfo>;
  /** The token transaction that its own screen shows. */
  tokenSecondItems: Partial<CoinBill>;
}

const initialState: WalletState = {
  userBanks: [],
  userWalletAddress: [],
  yuebao: { YuebaoTotal: 0, YuebaoTotalIncome: 0, YuebaoYesterdayIncome: 0 },
  goldCoinList: [],
  coinTotal: {
    BalanceBNB: '0',
    BalanceBNBCny: '0',
    BalanceMIRELCOIN: '0',
    BalanceMIRELCOINCny: '0',
    BalanceUSDT: '0',
    BalanceUSDTCny: '0',
  },
  coinRechargeInfo: { BscAddress: '', Chain: '' },
  tokenSecondItems: {},
};

export const walletReducer = openReducer(initialState, (builder) => builder.addCase(reduxLogout, () => initialState));
