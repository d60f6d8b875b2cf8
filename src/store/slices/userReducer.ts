import { createSlice, type PayloadAction, type ThunkDispatch, type UnknownAction } from '@reduxjs/toolkit';
import type { AccountStats, ShopConfig, ShopProfile, ShopStats } from '#/net/contract/shop';
import { getMyInfo, getMyStats, getShopConfig, getStats } from '#/net/endpoints/shop';
import { shopAuth } from '#/net/session';
import { reportError } from '#/platform/reportError';
import { asyncAction } from '../asyncAction';
import { set } from '../changes';
import { reduxLogout } from './authReducer';

type Dispatch = ThunkDispatch<unknown, unknown, UnknownAction>;

/** The user's profile in the shop service, merged with the statistics. */
type ShopUserData = Partial<ShopProfile & ShopStats>;

/** Data of the shop service: the user's login, profile and balances, and the mall's settings. */
interface UserState {
  isLogin: boolean;
  userData: ShopUserData | '';
  accountStats: AccountStats | '';
  sysconfigs: ShopConfig | '';
}

const initialState: UserState = { isLogin: false, userData: '', accountStats: '', sysconfigs: '' };

const loadProfile = asyncAction(getMyInfo.path, getMyInfo);
const loadStats = asyncAction(getMyStats.path, getMyStats);

export const getAccountStats = asyncAction(getStats.path, getStats);
export const getSysconfigs = asyncAction(getShopConfig.path, getShopConfig);

function addToProfile(state: UserState, more: ShopUserData) {
  state.userData = { ...state.userData, ...more };
}

const slice = createSlice({
  name: 'userReducer',
  initialState,
  reducers: {
    markLogin(state) {
      state.isLogin = true;
    },
    updatePollen: (state, { payload }: PayloadAction<number>) => addToProfile(state, { pollen: payload }),
  },
  extraReducers: (builder) =>
    builder
      .addCase(reduxLogout, ({ sysconfigs }) => ({ ...initialState, sysconfigs }))
      .addCase(loadProfile.fulfilled, (state, { payload }) => addToProfile(state, payload))
      .addCase(loadStats.fulfilled, (state, { payload }) => addToProfile(state, payload))
      .addCase(getSysconfigs.fulfilled, set('sysconfigs', ''))
      .addCase(getAccountStats.fulfilled, set('accountStats', '')),
});

export const { updatePollen } = slice.actions;
export const userReducer = slice.reducer;

/** Notes that the shop has answered, and stores its token. New users may get none; drive and chats work without it. */
export const saveAuth =
  ({ token }: { token?: string } = {}) =>
  (dispatch: Dispatch) => {
    if (token) {
      shopAuth.token = token;
      dispatch(loadProfile({ showError: false })).catch(reportError);
      dispatch(loadStats({ showError: false })).catch(reportError);
    }
    dispatch(slice.actions.markLogin());
    return !!token;
  };

/** Loads the profile, and in the background the statistics. */
export const getUser = (options?: { showError: boolean }) => (dispatch: Dispatch) => {
  dispatch(loadStats(options)).catch(reportError);
  return dispatch(loadProfile(options));
};
