import type { Dispatch } from '@reduxjs/toolkit';
import {
  getAmountTotal,
  getCoinRechargeInfo,
  getCoinStat,
  getUserBanks,
  getWalletAddress,
  getYueBaoTotal,
} from '#/net/endpoints/wallet';
import { expectSuccess } from '#/net/returnCodes';
import { inOrder } from '#/store/asyncAction';
import { handleSaveUserWalletBalance } from '#/store/slices/microReducer';
import {
  handleUserBanksAction,
  handleUserWalletAddressAction,
  toSaveCoinRechargeInfo,
  toSaveCoinStat,
  toSaveUserYueBao,
} from '#/store/slices/walletReducer';

const loadBalance = inOrder(
  async (showError?: boolean) => expectSuccess(await getAmountTotal({ body: {}, showError })).Data,
);
const loadYueBao = inOrder(async () => expectSuccess(await getYueBaoTotal({ body: {} })).Data);
const loadCoins = inOrder(async () => expectSuccess(await getCoinStat({ body: {} })).Data);

interface BalanceRequest {
  isAction?: boolean;
  dispatch: Dispatch;
  showError?: boolean;
}

/** Loads the user's balances; with `isAction` they are also stored. */
export async function getUserWalletBalance({ isAction, dispatch, showError }: BalanceRequest) {
  const { value, isNewest } = await loadBalance(showError);
  if (isAction && isNewest) handleSaveUserWalletBalance(dispatch, value);
  return value;
}

interface ListRequest {
  Limit?: number;
  Offset?: number;
  /** If given, the page is also written to the store. */
  dispatch?: Dispatch;
}

export async function getUserBankList({ Limit = 20, Offset = 1, dispatch }: ListRequest) {
  const answer = expectSuccess(await getUserBanks({ body: { Limit, Offset } }));
  if (dispatch) handleUserBanksAction(dispatch, answer.Data ?? []);
  return answer;
}

export async function getUserWalletAddressList({ Limit = 20, Offset = 1, dispatch }: ListRequest) {
  const answer = expectSuccess(await getWalletAddress({ body: { Limit, Offset } }));
  if (dispatch) handleUserWalletAddressAction(dispatch, answer.Data ?? []);
  return answer;
}

export async function getYueBaoData(dispatch: Dispatch) {
  const { value = {}, isNewest } = await loadYueBao();
  if (isNewest) dispatch(toSaveUserYueBao(value));
}

export async function getCoinTotal(dispatch: Dispatch) {
  const { value = {}, isNewest } = await loadCoins();
  if (isNewest) dispatch(toSaveCoinStat(value));
}

export async function getCoinInfo(dispatch: Dispatch) {
  dispatch(toSaveCoinRechargeInfo(expectSuccess(await getCoinRechargeInfo({ body: {} })).Data ?? {}));
}
