import { createAction, createReducer } from '@reduxjs/toolkit';
import type {
  BankCard,
  CoinRechargeInfo,
  CoinTotal,
  CoinBill,
  WalletAddress,
  YuebaoTotal,
} from '#/net/contract/wallet';

interface WalletState {
  userBanks: BankCard[];
  userWalletAddress: WalletAddress[];
  yuebao: YuebaoTotal;
  coinTotal: CoinTotal;
  coinRechargeInfo: Partial<CoinRechargeInfo>;
  /** The token transaction that its own screen shows. */
  tokenSecondItems: Partial<CoinBill>;
}

export const handleUserBanksAction = createAction<BankCard[]>('WALLET_USER_BANKS');
export const handleUserWalletAddressAction = createAction<WalletAddress[]>('WALLET_USER_WALLET_ADDRESS');
export const toSaveUserYueBao = createAction<Partial<YuebaoTotal>>('WALLET_USER_YUEBAO_TOTAL');
export const toSaveCoinStat = createAction<Partial<CoinTotal>>('WALLET_USER_COIN_TOTAL');
export const toSaveCoinRechargeInfo = createAction<Partial<CoinRechargeInfo>>('WALLET_USER_COIN_RECHARGE_INFO');
export const saveTokenSecondItems = createAction<CoinBill>('WALLET_USER_TOKEN_SECOND_DETAILS');
export const handleWalletUserReduxClean = createAction('WALLET_USER_CLEAN_REDUX');

const initialState: WalletState = {
  userBanks: [],
  userWalletAddress: [],
  yuebao: { YuebaoTotal: 0, YuebaoTotalIncome: 0, YuebaoYesterdayIncome: 0 },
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

export const walletReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(handleUserBanksAction, (state, { payload }) => ({ ...state, userBanks: payload }))
    .addCase(handleUserWalletAddressAction, (state, { payload }) => ({ ...state, userWalletAddress: payload }))
    .addCase(toSaveUserYueBao, (state, { payload }) => ({ ...state, yuebao: { ...state.yuebao, ...payload } }))
    .addCase(toSaveCoinStat, (state, { payload }) => ({ ...state, coinTotal: { ...state.coinTotal, ...payload } }))
    .addCase(toSaveCoinRechargeInfo, (state, { payload }) => ({ ...state, coinRechargeInfo: payload }))
    .addCase(saveTokenSecondItems, (state, { payload }) => ({ ...state, tokenSecondItems: payload }))
    .addCase(handleWalletUserReduxClean, () => initialState),
);
