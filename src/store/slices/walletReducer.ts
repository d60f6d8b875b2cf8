import { createSlice, type Dispatch } from '@reduxjs/toolkit';
import type {
  WalletBankCard,
  CoinBill,
  CoinRechargeInfo,
  CoinTotal,
  WalletAddress,
  YuebaoTotal,
} from '#/net/contract/wallet';
import { merge, set } from '../changes';
import { reduxLogout } from './authReducer';

const initialState = {
  userBanks: [] as WalletBankCard[],
  userWalletAddress: [] as WalletAddress[],
  yuebao: { YuebaoTotal: 0, YuebaoTotalIncome: 0, YuebaoYesterdayIncome: 0 } satisfies YuebaoTotal,
  coinTotal: {
    BalanceBNB: '0',
    BalanceBNBCny: '0',
    BalanceMIRELCOIN: '0',
    BalanceMIRELCOINCny: '0',
    BalanceUSDT: '0',
    BalanceUSDTCny: '0',
  } satisfies CoinTotal,
  coinRechargeInfo: { BscAddress: '', Chain: '' } as Partial<CoinRechargeInfo>,
  /** The token transaction open on the detail screen. */
  tokenSecondItems: {} as Partial<CoinBill>,
};

type WalletState = typeof initialState;

const slice = createSlice({
  name: 'walletReducer',
  initialState,
  reducers: {
    saveBanks: set('userBanks'),
    saveAddresses: set('userWalletAddress'),
    toSaveUserYueBao: merge('yuebao'),
    toSaveCoinStat: merge('coinTotal'),
    toSaveCoinRechargeInfo: set('coinRechargeInfo'),
    saveTokenSecondItems: set('tokenSecondItems'),
  },
  extraReducers: (builder) => builder.addCase(reduxLogout, () => initialState),
});

const { saveBanks, saveAddresses } = slice.actions;
export const { toSaveUserYueBao, toSaveCoinStat, toSaveCoinRechargeInfo, saveTokenSecondItems } = slice.actions;
export const walletReducer = slice.reducer;

export const handleUserBanksAction = (dispatch: Dispatch, banks: WalletState['userBanks']) =>
  dispatch(saveBanks(banks));
export const handleUserWalletAddressAction = (dispatch: Dispatch, addresses: WalletState['userWalletAddress']) =>
  dispatch(saveAddresses(addresses));
