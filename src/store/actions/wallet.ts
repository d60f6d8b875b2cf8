import { createAction, type Dispatch } from '@reduxjs/toolkit';
import type {
  BankCard,
  Bill,
  CoinBill,
  CoinRechargeInfo,
  CoinTotal,
  WalletAddress,
  YuebaoTotal,
} from '#/net/contract/wallet';
import { merge, set } from '../changes';
import { walletReducer } from '../slices/walletReducer';

export const WALLET_USER_BANKS = 'WALLET_USER_BANKS';
export const WALLET_USER_WALLET_ADDRESS = 'WALLET_USER_WALLET_ADDRESS';
export const WALLET_USER_YUEBAO_TOTAL = 'WALLET_USER_YUEBAO_TOTAL';
export const WALLET_USER_GOLD_COIN = 'WALLET_USER_GOLD_COIN';
export const WALLET_USER_COIN_TOTAL = 'WALLET_USER_COIN_TOTAL';
export const WALLET_USER_COIN_RECHARGE_INFO = 'WALLET_USER_COIN_RECHARGE_INFO';
export const WALLET_USER_TOKEN_SECOND_DETAILS = 'WALLET_USER_TOKEN_SECOND_DETAILS';

const saveBanks = createAction<BankCard[]>(WALLET_USER_BANKS);
const saveAddresses = createAction<WalletAddress[]>(WALLET_USER_WALLET_ADDRESS);

export const handleUserBanksAction = (dispatch: Dispatch, banks: BankCard[]) => dispatch(saveBanks(banks));
export const handleUserWalletAddressAction = (dispatch: Dispatch, addresses: WalletAddress[]) =>
  dispatch(saveAddresses(addresses));
export const toSaveUserYueBao = createAction<Partial<YuebaoTotal>>(WALLET_USER_YUEBAO_TOTAL);
export const toSaveGoldCoinList = createAction<Bill[]>(WALLET_USER_GOLD_COIN);
export const toSaveCoinStat = createAction<Partial<CoinTotal>>(WALLET_USER_COIN_TOTAL);
export const toSaveCoinRechargeInfo = createAction<Partial<CoinRechargeInfo>>(WALLET_USER_COIN_RECHARGE_INFO);
export const saveTokenSecondItems = createAction<Partial<CoinBill>>(WALLET_USER_TOKEN_SECOND_DETAILS);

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
