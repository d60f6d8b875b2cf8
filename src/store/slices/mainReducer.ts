import { createSlice } from '@reduxjs/toolkit';
import type { HallClassifyEntry } from '#/net/contract/hall';
import type { NewsCategory } from '#/net/contract/items';
import { set } from '../changes';

export interface AreaCodeSection {
  /** The first letter that the section's regions share. */
  title: string;
  data: { code: string; title: string }[];
}

/** App-wide state of the interface. */
const slice = createSlice({
  name: 'mainReducer',
  initialState: {
    /** The app returns from a long time in the background and is about to restart. */
    appBackgroundStatus: false,
    /** A code update is offered, so players pause. */
    isCodePushStatus: false,
    homeMenuTabList: [] as NewsCategory[],
    hallMenuTabListPro: [] as HallClassifyEntry[],
    /** The selected category of short videos; 2 is "recommended". */
    shortVideoTabCategory: 2,
    areaCodeList: [] as AreaCodeSection[],
  },
  reducers: {
    setAppBgStopActiveStatus: set('appBackgroundStatus'),
    setCodePushStatus: set('isCodePushStatus'),
    setHomeMenuTabList: set('homeMenuTabList'),
    setHallMenuTabListPro: set('hallMenuTabListPro'),
    setShortVideoTabCategory: set('shortVideoTabCategory'),
    saveAreaCodeList: set('areaCodeList'),
  },
});

export const {
  setAppBgStopActiveStatus,
  setCodePushStatus,
  setHomeMenuTabList,
  setHallMenuTabListPro,
  setShortVideoTabCategory,
  saveAreaCodeList,
} = slice.actions;
export const mainReducer = slice.reducer;
