import { createAction, createReducer } from '@reduxjs/toolkit';
import type { WalletTotals } from '#/net/contract/wallet';

export interface MicroVideoTab {
  categoryKind: number;
  name: string;
}

export const setMicroVideoTabs = createAction<MicroVideoTab[]>('MICRO_VIDEO_TABS');
export const saveBatteryLevel = createAction<string>('MICRO_VIDEO_BATTERY_LEVEL');
export const saveMicroFullSwitchStatus = createAction<boolean>('MICRO_VIDEO_FULL_SWITCH_STATUS');
export const setButtonBarBgColorAction = createAction<{ isFocused: boolean }>('MICRO_VIDEO_PAGE_FOCUSED_ACTION');
export const saveVideoStatusBarPortraitTop = createAction<number>('MICRO_VIDEO_STATUS_BAR_PORTRAIT_TOP');
export const saveVideoStatusBarLandscapeButton = createAction<number>('MICRO_VIDEO_STATUS_BAR_LANDSCAPE_BOTTOM');
export const handleSaveUserWalletBalance = createAction<Partial<WalletTotals>>('USER_WALLET_BALANCE');
export const handleShortPlayReduxClean = createAction('MICRO_VIDEO_CLEAN_CACHE');

const initialState = {
  microVideoTabs: [] as MicroVideoTab[],
  /** A whole-number percentage as text, once it is known. */
  batteryLevel: 0 as number | string,
  /** A short video fills the screen in landscape. */
  isFull: false,
  /** The short-video tab is in front, with a dark tab bar. */
  microVideoPageFocused: false,
  /** Safe-area insets, kept for the players' other orientation. */
  statusBarPortraitTop: 0,
  statusBarLandscapeBottom: 0,
  walletBalance: {
    TotalAmount: 0,
    TotalHashRate: 0,
    TotalGold: 0,
    TotalHoney: 0,
    TotalIntegration: 0,
    TotalPaymentAmount: 0,
    TotalMIRELCOIN: 0,
  } satisfies WalletTotals,
};

/** What the short-video screens share beyond one screen, and the user's totals. */
export const microReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(setMicroVideoTabs, (state, { payload }) => ({ ...state, microVideoTabs: payload }))
    .addCase(saveBatteryLevel, (state, { payload }) => ({ ...state, batteryLevel: payload }))
    .addCase(saveMicroFullSwitchStatus, (state, { payload }) => ({ ...state, isFull: payload }))
    .addCase(setButtonBarBgColorAction, (state, { payload }) => ({
      ...state,
      microVideoPageFocused: payload.isFocused,
    }))
    .addCase(saveVideoStatusBarPortraitTop, (state, { payload }) => ({ ...state, statusBarPortraitTop: payload }))
    .addCase(saveVideoStatusBarLandscapeButton, (state, { payload }) => ({
      ...state,
      statusBarLandscapeBottom: payload,
    }))
    .addCase(handleSaveUserWalletBalance, (state, { payload }) => {
      const { TotalHoney } = payload;
      // Gold coins go by two names.
      const gold = TotalHoney === undefined ? {} : { TotalGold: TotalHoney };
      return { ...state, walletBalance: { ...state.walletBalance, ...payload, ...gold } };
    })
    .addCase(handleShortPlayReduxClean, ({ microVideoTabs, statusBarPortraitTop, statusBarLandscapeBottom }) => ({
      ...initialState,
      microVideoTabs,
      statusBarPortraitTop,
      statusBarLandscapeBottom,
    })),
);
