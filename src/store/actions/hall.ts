import { createAction } from '@reduxjs/toolkit';
import { merge } from '../changes';
import { type SubtitleItems, hallReducer } from '../slices/hallReducer';

export const HALL_DETAIL_SUBTITLE_UPLOAD_ITEMS = 'HALL_DETAIL_SUBTITLE_UPLOAD_ITEMS';
export const HALL_DETAIL_LIKE_COLLECTS = 'HALL_DETAIL_LIKE_COLLECTS';

export const setHallSubtitleItems = createAction<SubtitleItems>(HALL_DETAIL_SUBTITLE_UPLOAD_ITEMS);
export const setHallDetailLikeCollect = createAction<Record<string, unknown>>(HALL_DETAIL_LIKE_COLLECTS);

hallReducer.addCases((builder) =>
  builder
    .addCase(setHallSubtitleItems, merge('subtitleItems'))
    .addCase(setHallDetailLikeCollect, merge('likeCollects')),
);
