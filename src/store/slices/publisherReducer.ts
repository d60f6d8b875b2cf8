import { createAction, createReducer } from '@reduxjs/toolkit';

export const updateMicroVideoPublishStatus = createAction<boolean>('PUBLISH_MICRO_VIDEO_STATUS');
export const updateNewsPublishStatus = createAction<boolean>('PUBLISH_NEWS_STATUS');
export const updateMicroHeadlinePushStatus = createAction<boolean>('PUBLISH_MICRO_HEADLINE_STATUS');
export const toRestorePublishStatus = createAction('PUBLISH_STATUS_RESTORE');

/** What the user has just published, by kind, so that the lists of it reload. */
const initialState = {
  publishMicroVideoStatus: false,
  publishNewsStatus: false,
  publishMicroHeadlinesStatus: false,
};

export const publishReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(updateMicroVideoPublishStatus, (state, { payload }) => ({ ...state, publishMicroVideoStatus: payload }))
    .addCase(updateNewsPublishStatus, (state, { payload }) => ({ ...state, publishNewsStatus: payload }))
    .addCase(updateMicroHeadlinePushStatus, (state, { payload }) => ({
      ...state,
      publishMicroHeadlinesStatus: payload,
    }))
    .addCase(toRestorePublishStatus, () => initialState),
);
