import { createAction, createReducer } from '@reduxjs/toolkit';
import { merge } from '../changes';

export const HALL_DETAIL_SUBTITLE_UPLOAD_ITEMS = 'HALL_DETAIL_SUBTITLE_UPLOAD_ITEMS';
export const HALL_DETAIL_LIKE_COLLECTS = 'HALL_DETAIL_LIKE_COLLECTS';
export const HALL_DETAIL_CACHE_CLEAN = 'HALL_DETAIL_CACHE_CLEAN';

/** An uploaded subtitle, by the ids of its programme and episode joined with a hyphen. */
type SubtitleItems = Record<string, { videoId: number; subtitleUri: string }>;

export const setHallSubtitleItems = createAction<SubtitleItems>(HALL_DETAIL_SUBTITLE_UPLOAD_ITEMS);
export const setHallDetailLikeCollect = createAction<Record<string, unknown>>(HALL_DETAIL_LIKE_COLLECTS);
export const setHallDetailCacheClean = createAction(HALL_DETAIL_CACHE_CLEAN);

const initialState = { likeCollects: {} as Record<string, unknown>, subtitleItems: {} as SubtitleItems };

export const hallReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(setHallSubtitleItems, merge('subtitleItems'))
    .addCase(setHallDetailLikeCollect, merge('likeCollects'))
    .addCase(setHallDetailCacheClean, () => initialState),
);
