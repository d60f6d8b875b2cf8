import type { HallClassifyEntry } from '#/net/contract/hall';
import type { NewsCategory } from '#/net/contract/items';
import { openReducer } from '../openReducer';

export interface AreaCodeSection {
  /** First letter of the regions' names. */
  title: string;
  data: { code: string; title: string }[];
}

export type SelfMediaTabs = Record<string, NewsCategory[]>;

const initialState = {
  /** The app came back from a long time in the background and is about to restart. */
  appBackgroundStatus: false,
  /** A newer package of the app's code is offered; players stop. */
  isCodePushStatus: false,
  homeMenuTabList: [] as NewsCategory[],
  hallMenuTabList: [] as HallClassifyEntry[],
  hallMenuTabListPro: [] as HallClassifyEntry[],
  /** 2 is the recommendation. */
  shortVideoTabCategory: 2,
  areaCodeList: [] as AreaCodeSection[],
  selfMediaTabList: {} as SelfMediaTabs,
};

/** App-wide state of the interface. */
export const mainReducer = openReducer(initialState);
