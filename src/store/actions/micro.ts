import { createAction, type Dispatch } from '@reduxjs/toolkit';
import type { WalletTotals } from '#/net/contract/wallet';
import { merge, set } from '../changes';
import { type MicroVideoTab, type MicroState, microReducer } from '../slices/microReducer';

export const USER_WALLET_BALANCE = 'USER_WALLET_BALANCE';

export const saveBatteryLevel = createAction<string>('MICRO_VIDEO_BATTERY_LEVEL');
export const saveMicroFullSwitchStatus = createAction<boolean>('MICRO_VIDEO_FULL_SWITCH_STATUS');
export const setButtonBarBgColorAction = createAction<{ isFocused: boolean }>('MICRO_VIDEO_PAGE_FOCUSED_ACTION');
export const setMicroVideoRecommendationRecords =
  createAction<MicroState['microVideoRecommendationRecords']>('MICRO_VIDEO_RECOMMENDATION');
export const setMicroVideoTabs = createAction<MicroVideoTab[]>('MICRO_VIDEO_TABS');
export const setSaveShortPlayUrls = createAction<MicroState['shortPlayUrls']>('MICRO_VIDEO_SHORT_PLAY_URLS');
export const setShortSelectionItems = createAction<MicroState['shortSelectionItems']>('MICRO_SHORT_SELECTION_ITEMS');
export const setVideoLikeNumType = createAction<MicroState['likeNumAndTypes']>('MICRO_VIDEO_LIKE_NUM_TYPE');

const saveFollows = createAction<MicroState['userFollows']>('MICRO_VIDEO_USER_FOLLOW');
const saveCommentTotals = createAction<MicroState['commentVideoItem']>('MICRO_VIDEO_COMMENT_TOTAL_COUNT');
const saveWalletBalance = createAction<Partial<WalletTotals> | undefined>(USER_WALLET_BALANCE);

export const handleFollowUserAction = (dispatch: Dispatch, follows: MicroState['userFollows']) =>
  dispatch(saveFollows(follows));
export const handleVideoCommentAction = (dispatch: Dispatch, totals: MicroState['commentVideoItem']) =>
  dispatch(saveCommentTotals(totals));
export const handleSaveUserWalletBalance = (dispatch: Dispatch, totals?: Partial<WalletTotals>) =>
  dispatch(saveWalletBalance(totals));

microReducer.addCases((builder) =>
  builder
    .addCase(saveBatteryLevel, set('batteryLevel'))
    .addCase(saveMicroFullSwitchStatus, set('isFull'))
    .addCase(setButtonBarBgColorAction, (state, { payload }) => {
      state.microVideoPageFocused = payload.isFocused;
    })
    .addCase(setMicroVideoRecommendationRecords, merge('microVideoRecommendationRecords'))
    .addCase(setMicroVideoTabs, set('microVideoTabs'))
    .addCase(setSaveShortPlayUrls, merge('shortPlayUrls'))
    .addCase(setShortSelectionItems, merge('shortSelectionItems'))
    .addCase(setVideoLikeNumType, merge('likeNumAndTypes'))
    .addCase(saveFollows, merge('userFollows'))
    .addCase(saveCommentTotals, merge('commentVideoItem'))
    .addCase(saveWalletBalance, ({ walletBalance }, { payload }) => {
      Object.assign(walletBalance, payload);
      // Gold coins go by two names.
      if (payload?.TotalHoney !== undefined) walletBalance.TotalGold = payload.TotalHoney;
    }),
);
