import { createSlice, type Dispatch, type PayloadAction } from '@reduxjs/toolkit';
import type { Permission, VideoEpisode } from '#/net/contract/hall';
import type { WalletTotals } from '#/net/contract/wallet';
import { merge, set } from '../changes';
import { reduxLogout } from './authReducer';

export interface MicroVideoTab {
  categoryKind: number;
  name: string;
}

/** The episode that a short play shows and plays. */
export interface EpisodeSelection {
  /** Of the play. */
  id: number;
  videoId: number;
  serialNo: number;
  /** Hundredths of a gold coin. */
  price: number;
  permission: Permission;
  likeNum: number;
  likeType: number;
  commentCount: number;
  playStat: number;
  publishTime: number;
  poster: string;
  videos: VideoEpisode[];
  /** The play address, once it is known. */
  uri?: string;
}

/** Entries by an item's id; those of one episode by the play's id, a hyphen and the episode's id. */
type ByItem<Value> = Record<string, Value>;

export const episodeKey = (resourceId: number, videoId: number) => `${resourceId}-${videoId}`;
/** The key of a video, or of a short play's episode when one is named. */
export const itemKey = ({ id, videoId }: { id: number; videoId?: number }) =>
  videoId === undefined ? String(id) : episodeKey(id, videoId);
/** The key of a whole programme, as a video may have the same id. */
export const programmeKey = (resourceId: number) => `programme-${resourceId}`;

const initialState = {
  /** A whole-number percentage as text, once it is known. */
  batteryLevel: 0 as number | string,
  /** A short video fills the screen in landscape. */
  isFull: false,
  /** The short-video tab is in front, with a dark tab bar. */
  microVideoPageFocused: false,
  /** Comment totals. */
  commentVideoItem: {} as ByItem<number>,
  walletBalance: {
    TotalAmount: 0,
    TotalHashRate: 0,
    TotalGold: 0,
    TotalHoney: 0,
    TotalIntegration: 0,
    TotalPaymentAmount: 0,
    TotalMIRELCOIN: 0,
  } satisfies WalletTotals,
  /** Deciphered play addresses; empty for a locked episode. */
  shortPlayUrls: {} as ByItem<string>,
  shortSelectionItems: {} as Record<number, EpisodeSelection>,
  /** Feedback already sent, by the item's id, a hyphen and the kind. */
  microVideoRecommendationRecords: {} as Record<string, { type: 'watch' | 'share'; status: boolean }>,
  microVideoTabs: [] as MicroVideoTab[],
};

type MicroState = typeof initialState;

/** What the short-video screens share beyond one screen, and the user's totals. */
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
    saveWalletBalance({ walletBalance }, { payload }: PayloadAction<Partial<WalletTotals> | undefined>) {
      Object.assign(walletBalance, payload);
      // Gold coins go by two names.
      if (payload?.TotalHoney !== undefined) walletBalance.TotalGold = payload.TotalHoney;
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

export const handleVideoCommentAction = (dispatch: Dispatch, totals: MicroState['commentVideoItem']) =>
  dispatch(saveCommentTotals(totals));
export const handleSaveUserWalletBalance = (dispatch: Dispatch, totals?: Partial<WalletTotals>) =>
  dispatch(saveWalletBalance(totals));
