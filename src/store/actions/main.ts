import { createAction } from '@reduxjs/toolkit';
import type { HallClassifyEntry } from '#/net/contract/hall';
import type { NewsCategory } from '#/net/contract/items';
import { merge, set } from '../changes';
import { type AreaCodeSection, type SelfMediaTabs, mainReducer } from '../slices/mainReducer';

export const setAppBgStopActiveStatus = createAction<boolean>('MAIN_APP_BACKGROUND_STATUS');
export const setCodePushStatus = createAction<boolean>('MAIN_CODE_PUSH_STATUS');
export const setHomeMenuTabList = createAction<NewsCategory[]>('MAIN_HOME_MENU_TAB_LIST');
export const setHallMenuTabList = createAction<HallClassifyEntry[]>('MAIN_HALL_MENU_TAB_LIST_OLD');
export const setHallMenuTabListPro = createAction<HallClassifyEntry[]>('MAIN_HALL_MENU_TAB_LIST_NEW');
export const setShortVideoTabCategory = createAction<number>('MAIN_SHORT_VIDEO_TAB_ACTIVE');
export const saveAreaCodeList = createAction<AreaCodeSection[]>('MAIN_SELECT_AREA_CODE_LIST');
export const saveSelfMediaTabList = createAction<SelfMediaTabs>('MAIN_SELF_MEDEA_TAB_LIST');

mainReducer.addCases((builder) =>
  builder
    .addCase(setAppBgStopActiveStatus, set('appBackgroundStatus'))
    .addCase(setCodePushStatus, set('isCodePushStatus'))
    .addCase(setHomeMenuTabList, set('homeMenuTabList'))
    .addCase(setHallMenuTabList, set('hallMenuTabList'))
    .addCase(setHallMenuTabListPro, set('hallMenuTabListPro'))
    .addCase(setShortVideoTabCategory, set('shortVideoTabCategory'))
    .addCase(saveAreaCodeList, set('areaCodeList'))
    .addCase(saveSelfMediaTabList, merge('selfMediaTabList')),
);
