import { createSlice, type Dispatch, type PayloadAction } from '@reduxjs/toolkit';
import type {
  CoinBill,
  CoinRechargeInfo,
  CoinTotal,
  WalletAddress,
  WalletBankCard,
  YuebaoTotal,
} from '#/net/contract/wallet';
import { set } from '../changes';
import { reduxLogout } from './authReducer';

const initialState = {
  userBanks: [] as WalletBankCard[],
  userWalletAddress: [] as WalletAddress[],
  // The next three are empty until loaded.
  yuebao: {} as Partial<YuebaoTotal>,
  coinTotal: {} as Partial<CoinTotal>,
  coinRechargeInfo: {} as Partial<CoinRechargeInfo>,
  /** The token transaction open on the detail screen. */
  tokenSecondItems: {} as Partial<CoinBill>,
};

const NO_YUEBAO: YuebaoTotal = { YuebaoTotal: 0, YuebaoTotalIncome: 0, YuebaoYesterdayIncome: 0 };
const NO_COINS: CoinTotal = {
  BalanceBNB: '0',
  BalanceBNBCny: '0',
  BalanceMIRELCOIN: '0',
  BalanceMIRELCOINCny: '0',
  BalanceUSDT: '0',
  BalanceUSDTCny: '0',
};

const slice = createSlice({
  name: 'walletReducer',
  initialState,
  reducers: {
    saveBanks: set('userBanks'),
    saveAddresses: set('userWalletAddress'),
    // Fields that are missing in an answer keep their last values, or are 0.
    toSaveUserYueBao(state, { payload }: PayloadAction<Partial<YuebaoTotal>>) {
      state.yuebao = { ...NO_YUEBAO, ...state.yuebao, ...payload };
    },
    toSaveCoinStat(state, { payload }: PayloadAction<Partial<CoinTotal>>) {
      state.coinTotal = { ...NO_COINS, ...state.coinTotal, ...payload };
    },
    toSaveCoinRechargeInfo: set('coinRechargeInfo'),
    saveTokenSecondItems: set('tokenSecondItems'),
  },
  extraReducers: (builder) => builder.addCase(reduxLogout, () => initialState),
});

const { saveBanks, saveAddresses } = slice.actions;
export const { toSaveUserYueBao, toSaveCoinStat, toSaveCoinRechargeInfo, saveTokenSecondItems } = slice.actions;
export const walletReducer = slice.reducer;

export const handleUserBanksAction = (dispatch: Dispatch, banks: WalletBankCard[]) => dispatch(saveBanks(banks));
export const handleUserWalletAddressAction = (dispatch: Dispatch, addresses: WalletAddress[]) =>
  dispatch(saveAddresses(addresses));
