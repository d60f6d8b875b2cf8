import { createAction, type ThunkDispatch, type UnknownAction } from '@reduxjs/toolkit';
import { getAuthUrl } from '#/net/endpoints/mall';
import { getMyInfo, getMyStats, getShopConfig, getStats, getUpdates } from '#/net/endpoints/shop';
import { shopAuth } from '#/net/session';
import { ignoreError } from '#/platform/ignoreError';
import { vip } from '#/utils/figures/shopLevel';
import { asyncAction } from '../asyncAction';
import { set } from '../changes';
import { type ShopUserData, type UserState, userReducer } from '../slices/userReducer';

type Dispatch = ThunkDispatch<unknown, unknown, UnknownAction>;

const loadProfile = asyncAction(getMyInfo.path, () => getMyInfo());
const loadStats = asyncAction(getMyStats.path, () => getMyStats());
const markLogin = createAction<{ token: string }>('SAVE_AUTH');

export const getAccountStats = asyncAction(getStats.path, () => getStats());
export const getSysconfigs = asyncAction(getShopConfig.path, getShopConfig);
export const updatePollen = createAction<number>('UPDATE_POLLEN');
export const updateHoney = createAction<number>('UPDATE_HONEY');
export const updateMoney = createAction<number>('UPDATE_MONEY');
export const updateFan = createAction<number>('UPDATE_FAN');
export const getAuthTop = asyncAction(getAuthUrl.path, () => getAuthUrl());
export const getUpdata = asyncAction(getUpdates.path, ({ deviceId, version }: { deviceId: string; version: string }) =>
  getUpdates({ query: { deviceId, version } }),
);

/** Takes the answer of the token exchange; without a token there is no shop login. */
export const saveAuth =
  ({ token }: { token?: string }) =>
  (dispatch: Dispatch) => {
    if (!token) return undefined;
    shopAuth.token = token;
    dispatch(loadProfile()).catch(ignoreError);
    dispatch(loadStats()).catch(ignoreError);
    return dispatch(markLogin({ token }));
  };

export const getUser = () => (dispatch: Dispatch) => {
  dispatch(loadStats()).catch(ignoreError);
  return dispatch(loadProfile());
};

const withProfile = (state: UserState, more: ShopUserData): UserState => ({
  ...state,
  userData: { ...(state.userData || {}), ...more },
});

userReducer.addCases((builder) =>
  builder
    .addCase(markLogin, (state) => ({ ...state, isLogin: true }))
    .addCase(loadProfile.pending, (state) => ({ ...state, fetching: true }))
    .addCase(loadProfile.rejected, (state) => ({ ...state, fetching: false }))
    .addCase(loadProfile.fulfilled, (state, { payload }) => ({
      ...withProfile(state, payload),
      isVip: vip(payload),
      fetching: false,
    }))
    .addCase(loadStats.fulfilled, (state, { payload }) => withProfile(state, payload))
    .addCase(getSysconfigs.fulfilled, set('sysconfigs'))
    .addCase(getAccountStats.fulfilled, set('accountStats'))
    .addCase(updatePollen, (state, { payload }) => withProfile(state, { pollen: payload }))
    .addCase(updateHoney, (state, { payload }) => withProfile(state, { honey: payload }))
    .addCase(updateMoney, (state, { payload }) => withProfile(state, { money: payload }))
    .addCase(updateFan, (state, { payload }) => withProfile(state, { fan: payload })),
);
