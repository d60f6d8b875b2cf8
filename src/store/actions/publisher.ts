import { createAction } from '@reduxjs/toolkit';
import { set } from '../changes';
import { initialState, publishReducer } from '../slices/publisherReducer';

export const PUBLISH_STATUS_RESTORE = 'PUBLISH_STATUS_RESTORE';

export const updateMicroVideoPublishStatus = createAction<boolean>('PUBLISH_MICRO_VIDEO_STATUS');
export const updateNewsPublishStatus = createAction<boolean>('PUBLISH_NEWS_STATUS');
export const updateMicroHeadlinePushStatus = createAction<boolean>('PUBLISH_MICRO_HEADLINE_STATUS');
export const toRestorePublishStatus = createAction(PUBLISH_STATUS_RESTORE);

publishReducer.addCases((builder) =>
  builder
    .addCase(updateMicroVideoPublishStatus, set('publishMicroVideoStatus'))
    .addCase(updateNewsPublishStatus, set('publishNewsStatus'))
    .addCase(updateMicroHeadlinePushStatus, set('publishMicroHeadlinesStatus'))
    .addCase(toRestorePublishStatus, () => initialState),
);
