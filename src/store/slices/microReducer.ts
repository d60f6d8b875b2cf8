import { createAction, createReducer, type Dispatch } from '@reduxjs/toolkit';
import type { CommentRecord } from '#/net/contract/comments';
import type { Permission, VideoEpisode } from '#/net/contract/hall';
import type { WalletTotals } from '#/net/contract/wallet';
import { merge, set } from '../changes';
import { reduxLogout } from './authReducer';

export const USER_WALLET_BALANCE = 'USER_WALLET_BALANCE';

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

interface Layout {
  width: number;
  height: number;
}

/** Whom a comment answers: 1 a comment, 2 a reply under it; empty for the item itself. */
interface ReplyTarget {
  level?: 1 | 2;
  CommentID?: number;
  UserID?: number;
}

interface ReplyPage {
  list: CommentRecord[];
  page: number;
  total: number;
  totalPage: number;
}

/** Entries by an item's id; those of one episode by the play's id, a hyphen and the episode's id. */
type ByItem<Value> = Record<string, Value>;

export const episodeKey = (resourceId: number, videoId: number) => `${resourceId}-${videoId}`;
/** The key of a video, or of a short play's episode when one is named. */
export const itemKey = ({ id, videoId }: { id: number; videoId?: number }) =>
  videoId === undefined ? String(id) : episodeKey(id, videoId);

const initialState = {
  isMyAndHallFocused: false,
  /** A whole-number percentage as text, once it is known. */
  batteryLevel: 0 as number | string,
  /** Size of one page of the feed. */
  videoPlayLayout: { width: 0, height: 0 } as Layout,
  /** A short video fills the screen in landscape. */
  isFull: false,
  /** The short-video tab is in front, with a dark tab bar. */
  microVideoPageFocused: false,
  /** Whom the user follows, by user id. */
  userFollows: {} as Record<number, boolean>,
  /** Comment totals. */
  commentVideoItem: {} as ByItem<number>,
  reply: {} as ReplyTarget,
  // Of comments, by the item's key, a hyphen and the comment's id: likes, number of replies, replies to reload.
  comments: {} as Record<string, { status: boolean; count: number }>,
  secondComments: {} as Record<string, number>,
  secondReply: {} as Record<string, boolean>,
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
  /** All episodes of a short play are being watched one after the other. */
  shortPlayWatchAllStatus: false,
  shortSelectionItems: {} as Record<number, EpisodeSelection>,
  /** Episodes just selected, whose comments are to load afresh. */
  shortSelectedState: {} as ByItem<boolean>,
  likeNumAndTypes: {} as ByItem<{ likeNum: number; likeType: boolean }>,
  shortPlaySlider: {} as ByItem<unknown>,
  /** The comment sheet that published last; the item's other sheets reload. */
  videoCommentsRefresh: {} as ByItem<{ key?: string; isPlay?: boolean }>,
  videoCommentScrollOffset: {} as ByItem<number>,
  /** Loaded replies, by the item's id, a hyphen and the comment's id. */
  videoCommentPageItems: {} as Record<string, ReplyPage>,
  /** Feedback already sent, by the item's id, a hyphen and the kind. */
  microVideoRecommendationRecords: {} as Record<string, { type: 'watch' | 'share'; status: boolean }>,
  microPlayControl: {} as ByItem<unknown>,
  microVideoTabs: [] as MicroVideoTab[],
  /** Safe-area insets, kept for the players' other orientation. */
  statusBarPortraitTop: 0,
  statusBarLandscapeBottom: 0,
  /** Videos that may turn landscape. */
  supportLandscapes: {} as Record<number, true>,
};

type State = typeof initialState;

export const saveBatteryLevel = createAction<string>('MICRO_VIDEO_BATTERY_LEVEL');
export const saveMicroFullSwitchStatus = createAction<boolean>('MICRO_VIDEO_FULL_SWITCH_STATUS');
export const saveMicroPlayLayout = createAction<Layout>('MICRO_VIDEO_PLAYER_LAYOUT');
export const saveSupportLandscapeStatus = createAction<{ videoId: number; status: boolean }>(
  'MICRO_VIDEO_SUPPORT_LANDSCAPE_STATUS',
);
export const saveVideoStatusBarLandscapeButton = createAction<number>('MICRO_VIDEO_STATUS_BAR_LANDSCAPE_BOTTOM');
export const saveVideoStatusBarPortraitTop = createAction<number>('MICRO_VIDEO_STATUS_BAR_PORTRAIT_TOP');
export const setButtonBarBgColorAction = createAction<{ isFocused: boolean }>('MICRO_VIDEO_PAGE_FOCUSED_ACTION');
export const setMicroPlayControl = createAction<State['microPlayControl']>('MICRO_VIDEO_PLAY_CONTROL');
export const setMicroVideoRecommendationRecords =
  createAction<State['microVideoRecommendationRecords']>('MICRO_VIDEO_RECOMMENDATION');
export const setMicroVideoTabs = createAction<MicroVideoTab[]>('MICRO_VIDEO_TABS');
export const setSaveShortPlayUrls = createAction<State['shortPlayUrls']>('MICRO_VIDEO_SHORT_PLAY_URLS');
export const setShortPlaySlider = createAction<State['shortPlaySlider']>('MICRO_SHORT_PLAY_SLIDER');
export const setShortPlayWatchAllStatus = createAction<{ status: boolean }>('MICRO_SHORT_PLAYER_WATCH_ALL_STATUS');
export const setShortSelectedState = createAction<State['shortSelectedState']>('MICRO_SHORT_SELECTED_STATE');
export const setShortSelectionItems = createAction<State['shortSelectionItems']>('MICRO_SHORT_SELECTION_ITEMS');
export const setVideoCommentScrollOffset = createAction<State['videoCommentScrollOffset']>(
  'MICRO_VIDEO_COMMENTS_SCROLL_OFFSET',
);
export const setVideoCommentsRefresh = createAction<State['videoCommentsRefresh']>('MICRO_VIDEO_COMMENTS_REFRESH');
export const setVideoLikeNumType = createAction<State['likeNumAndTypes']>('MICRO_VIDEO_LIKE_NUM_TYPE');
export const setVideoSingleCommentPageItems = createAction<State['videoCommentPageItems']>(
  'MICRO_VIDEO_COMMENT_PAGE_ITEMS',
);

const saveFollows = createAction<State['userFollows']>('MICRO_VIDEO_USER_FOLLOW');
const saveCommentTotals = createAction<State['commentVideoItem']>('MICRO_VIDEO_COMMENT_TOTAL_COUNT');
const saveWalletBalance = createAction<Partial<WalletTotals>>(USER_WALLET_BALANCE);

export const handleFollowUserAction = (dispatch: Dispatch, follows: State['userFollows']) =>
  dispatch(saveFollows(follows));
export const handleVideoCommentAction = (dispatch: Dispatch, totals: State['commentVideoItem']) =>
  dispatch(saveCommentTotals(totals));
export const handleSaveUserWalletBalance = (dispatch: Dispatch, totals: Partial<WalletTotals>) =>
  dispatch(saveWalletBalance(totals));

/** What the short-video screens share beyond one screen, and the user's totals. */
export const microReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(saveBatteryLevel, set('batteryLevel'))
    .addCase(saveMicroFullSwitchStatus, set('isFull'))
    .addCase(saveMicroPlayLayout, set('videoPlayLayout'))
    .addCase(saveSupportLandscapeStatus, (state, { payload: { videoId, status } }) => {
      if (status) state.supportLandscapes[videoId] = true;
    })
    .addCase(saveVideoStatusBarLandscapeButton, set('statusBarLandscapeBottom'))
    .addCase(saveVideoStatusBarPortraitTop, set('statusBarPortraitTop'))
    .addCase(setButtonBarBgColorAction, (state, { payload }) => {
      state.microVideoPageFocused = payload.isFocused;
    })
    .addCase(setMicroPlayControl, merge('microPlayControl'))
    .addCase(setMicroVideoRecommendationRecords, merge('microVideoRecommendationRecords'))
    .addCase(setMicroVideoTabs, set('microVideoTabs'))
    .addCase(setSaveShortPlayUrls, merge('shortPlayUrls'))
    .addCase(setShortPlaySlider, merge('shortPlaySlider'))
    .addCase(setShortPlayWatchAllStatus, (state, { payload }) => {
      state.shortPlayWatchAllStatus = payload.status;
    })
    .addCase(setShortSelectedState, merge('shortSelectedState'))
    .addCase(setShortSelectionItems, merge('shortSelectionItems'))
    .addCase(setVideoCommentScrollOffset, merge('videoCommentScrollOffset'))
    .addCase(setVideoCommentsRefresh, merge('videoCommentsRefresh'))
    .addCase(setVideoLikeNumType, merge('likeNumAndTypes'))
    .addCase(setVideoSingleCommentPageItems, merge('videoCommentPageItems'))
    .addCase(saveFollows, merge('userFollows'))
    .addCase(saveCommentTotals, merge('commentVideoItem'))
    .addCase(saveWalletBalance, ({ walletBalance }, { payload }) => {
      Object.assign(walletBalance, payload);
      // Gold coins go by two names.
      if (payload.TotalHoney !== undefined) walletBalance.TotalGold = payload.TotalHoney;
    })
    .addCase(reduxLogout, (state) => ({
      ...initialState,
      batteryLevel: state.batteryLevel,
      isFull: state.isFull,
      microVideoPageFocused: state.microVideoPageFocused,
      commentVideoItem: state.commentVideoItem,
      secondComments: state.secondComments,
      microVideoTabs: state.microVideoTabs,
      videoPlayLayout: state.videoPlayLayout,
      statusBarPortraitTop: state.statusBarPortraitTop,
      statusBarLandscapeBottom: state.statusBarLandscapeBottom,
    })),
);
