import { createAction, type Dispatch } from '@reduxjs/toolkit';
import { merge, set } from '../changes';
import { type WalletState, walletReducer } from '../slices/walletReducer';

const saveBanks = createAction<WalletState['userBanks']>('WALLET_USER_BANKS');
const saveAddresses = createAction<WalletState['userWalletAddress']>('WALLET_USER_WALLET_ADDRESS');

export const handleUserBanksAction = (dispatch: Dispatch, banks: WalletState['userBanks']) =>
  dispatch(saveBanks(banks));
export const handleUserWalletAddressAction = (dispatch: Dispatch, addresses: WalletState['userWalletAddress']) =>
  dispatch(saveAddresses(addresses));
export const toSaveUserYueBao = createAction<Partial<WalletState['yuebao']>>('WALLET_USER_YUEBAO_TOTAL');
export const toSaveGoldCoinList = createAction<WalletState['goldCoinList']>('WALLET_USER_GOLD_COIN');
export const toSaveCoinStat = createAction<Partial<WalletState['coinTotal']>>('WALLET_USER_COIN_TOTAL');
export const toSaveCoinRechargeInfo = createAction<WalletState['coinRechargeInfo']>('WALLET_USER_COIN_RECHARGE_INFO');
export const saveTokenSecondItems = createAction<WalletState['tokenSecondItems']>('WALLET_USER_TOKEN_SECOND_DETAILS');

walletReducer.addCases((builder) =>
  builder
    .addCase(saveBanks, set('userBanks'))
    .addCase(saveAddresses, set('userWalletAddress'))
    .addCase(toSaveUserYueBao, merge('yuebao'))
    .addCase(toSaveGoldCoinList, set('goldCoinList'))
    .addCase(toSaveCoinStat, merge('coinTotal'))
    .addCase(toSaveCoinRechargeInfo, set('coinRechargeInfo'))
    .addCase(saveTokenSecondItems, set('tokenSecondItems')),
);
