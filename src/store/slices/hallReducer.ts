import { createAction, createReducer } from '@reduxjs/toolkit';
import { merge } from '../changes';
import { reduxLogout } from './authReducer';

export const HALL_DETAIL_SUBTITLE_UPLOAD_ITEMS = 'HALL_DETAIL_SUBTITLE_UPLOAD_ITEMS';
export const HALL_DETAIL_LIKE_COLLECTS = 'HALL_DETAIL_LIKE_COLLECTS';

/** An uploaded subtitle, by the ids of its programme and episode joined with a hyphen. */
type SubtitleItems = Record<string, { videoId: number; subtitleUri: string }>;

export const setHallSubtitleItems = createAction<SubtitleItems>(HALL_DETAIL_SUBTITLE_UPLOAD_ITEMS);
export const setHallDetailLikeCollect = createAction<Record<string, unknown>>(HALL_DETAIL_LIKE_COLLECTS);

const initialState = { likeCollects: {} as Record<string, unknown>, subtitleItems: {} as SubtitleItems };

export const hallReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(setHallSubtitleItems, merge('subtitleItems'))
    .addCase(setHallDetailLikeCollect, merge('likeCollects'))
    .addCase(reduxLogout, () => initialState),
);
