import { createAction, createReducer } from '@reduxjs/toolkit';

/** An uploaded subtitle, by the ids of its programme and episode joined with a hyphen. */
type SubtitleItems = Record<string, { videoId: number; subtitleUri: string }>;

export const setHallSubtitleItems = createAction<SubtitleItems>('HALL_DETAIL_SUBTITLE_UPLOAD_ITEMS');
export const setHallDetailCacheClean = createAction('HALL_DETAIL_CACHE_CLEAN');

const initialState = { subtitleItems: {} as SubtitleItems };

export const hallReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(setHallSubtitleItems, (state, { payload }) => ({ subtitleItems: { ...state.subtitleItems, ...payload } }))
    .addCase(setHallDetailCacheClean, () => initialState),
);
