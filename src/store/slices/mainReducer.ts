import { createAction, createReducer } from '@reduxjs/toolkit';
import type { HallClassifyEntry } from '#/net/contract/hall';
import type { NewsCategory } from '#/net/contract/items';

export interface AreaCodeSection {
  /** First letter of the regions' names. */
  title: string;
  data: { code: string; title: string }[];
}

export const setAppBgStopActiveStatus = createAction<boolean>('MAIN_APP_BACKGROUND_STATUS');
export const setCodePushStatus = createAction<boolean>('MAIN_CODE_PUSH_STATUS');
export const setHomeMenuTabList = createAction<NewsCategory[]>('MAIN_HOME_MENU_TAB_LIST');
export const setHallMenuTabListPro = createAction<HallClassifyEntry[]>('MAIN_HALL_MENU_TAB_LIST_NEW');
export const setShortVideoTabCategory = createAction<number>('MAIN_SHORT_VIDEO_TAB_ACTIVE');
export const saveAreaCodeList = createAction<AreaCodeSection[]>('MAIN_SELECT_AREA_CODE_LIST');

const initialState = {
  /** The app came back from a long time in the background and is about to restart. */
  appBackgroundStatus: false,
  /** A newer package of the app's code is offered; players stop. */
  isCodePushStatus: false,
  homeMenuTabList: [] as NewsCategory[],
  hallMenuTabListPro: [] as HallClassifyEntry[],
  /** 2 is the recommendation. */
  shortVideoTabCategory: 2,
  areaCodeList: [] as AreaCodeSection[],
};

/** App-wide state of the interface. */
export const mainReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(setAppBgStopActiveStatus, (state, { payload }) => ({ ...state, appBackgroundStatus: payload }))
    .addCase(setCodePushStatus, (state, { payload }) => ({ ...state, isCodePushStatus: payload }))
    .addCase(setHomeMenuTabList, (state, { payload }) => ({ ...state, homeMenuTabList: payload }))
    .addCase(setHallMenuTabListPro, (state, { payload }) => ({ ...state, hallMenuTabListPro: payload }))
    .addCase(setShortVideoTabCategory, (state, { payload }) => ({ ...state, shortVideoTabCategory: payload }))
    .addCase(saveAreaCodeList, (state, { payload }) => ({ ...state, areaCodeList: payload })),
);
