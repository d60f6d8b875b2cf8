import { createSlice, type Dispatch, type PayloadAction } from '@reduxjs/toolkit';
import type { Permission, VideoEpisode } from '#/net/contract/hall';
import type { WalletTotals } from '#/net/contract/wallet';
import { merge, set } from '../changes';
import type { ByItem } from '../itemKeys';
import { reduxLogout } from './authReducer';

export interface MicroVideoTab {
  categoryKind: number;
  name: string;
}

/** The selected episode of a short play. */
export interface EpisodeSelection {
  /** Id of the play. */
  id: number;
  videoId: number;
  serialNo: number;
  /** Price in hundredths of a gold coin. */
  price: number;
  permission: Permission;
  likeNum: number;
  likeType: number;
  commentCount: number;
  playStat: number;
  poster: string;
  videos: VideoEpisode[];
  /** Stream address; undefined until loaded. */
  uri?: string;
}

const NO_BALANCE: WalletTotals = {
  TotalAmount: 0,
  TotalHashRate: 0,
  TotalGold: 0,
  TotalHoney: 0,
  TotalIntegration: 0,
  TotalPaymentAmount: 0,
  TotalMIRELCOIN: 0,
};

const initialState = {
  /** The phone's battery level, a whole percentage as text; 0 until known. */
  batteryLevel: 0 as number | string,
  /** Whether a short video plays in landscape full screen. */
  isFull: false,
  /** Whether the short-video tab has focus; its bottom tab bar is dark. */
  microVideoPageFocused: false,
  /** Number of comments by item. */
  commentVideoItem: {} as ByItem<number>,
  /** The user's balances; empty until loaded. */
  walletBalance: {} as Partial<WalletTotals>,
  /** Decrypted stream addresses of episodes; '' for a locked one. */
  shortPlayUrls: {} as ByItem<string>,
  shortSelectionItems: {} as Record<number, EpisodeSelection>,
  /** Feedback that was already sent to the recommendations; the key joins the item's id and the kind with a hyphen. */
  microVideoRecommendationRecords: {} as Record<string, { type: 'watch' | 'share'; status: boolean }>,
  microVideoTabs: [] as MicroVideoTab[],
};

/** State shared by the short-video screens, and the user's balances. */
const slice = createSlice({
  name: 'microReducer',
  initialState,
  reducers: {
    saveBatteryLevel: set('batteryLevel'),
    saveMicroFullSwitchStatus: set('isFull'),
    setButtonBarBgColorAction(state, { payload }: PayloadAction<{ isFocused: boolean }>) {
      state.microVideoPageFocused = payload.isFocused;
    },
    setMicroVideoRecommendationRecords: merge('microVideoRecommendationRecords'),
    setMicroVideoTabs: set('microVideoTabs'),
    setSaveShortPlayUrls: merge('shortPlayUrls'),
    setShortSelectionItems: merge('shortSelectionItems'),
    saveCommentTotals: merge('commentVideoItem'),
    saveWalletBalance(state, { payload }: PayloadAction<Partial<WalletTotals> | undefined>) {
      state.walletBalance = { ...NO_BALANCE, ...state.walletBalance, ...payload };
      // The service names the total of gold coins `TotalHoney` or `TotalGold`.
      if (payload?.TotalHoney !== undefined) state.walletBalance.TotalGold = payload.TotalHoney;
    },
  },
  extraReducers: (builder) =>
    builder.addCase(reduxLogout, (state) => ({
      ...initialState,
      batteryLevel: state.batteryLevel,
      isFull: state.isFull,
      microVideoPageFocused: state.microVideoPageFocused,
      commentVideoItem: state.commentVideoItem,
      microVideoTabs: state.microVideoTabs,
    })),
});

const { saveCommentTotals, saveWalletBalance } = slice.actions;
export const {
  saveBatteryLevel,
  saveMicroFullSwitchStatus,
  setButtonBarBgColorAction,
  setMicroVideoRecommendationRecords,
  setMicroVideoTabs,
  setSaveShortPlayUrls,
  setShortSelectionItems,
} = slice.actions;
export const microReducer = slice.reducer;

export const handleVideoCommentAction = (dispatch: Dispatch, totals: ByItem<number>) =>
  dispatch(saveCommentTotals(totals));
export const handleSaveUserWalletBalance = (dispatch: Dispatch, totals?: Partial<WalletTotals>) =>
  dispatch(saveWalletBalance(totals));
