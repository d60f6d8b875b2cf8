import { createSlice } from '@reduxjs/toolkit';
import { set } from '../changes';
import { reduxLogout } from './authReducer';

const initialState = {
  publishMicroVideoStatus: false,
  publishNewsStatus: false,
  publishMicroHeadlinesStatus: false,
};

/** Kinds of work that the user's own page is to load again. That page or `useCancelledWorksReload` resets them. */
const slice = createSlice({
  name: 'publisherReducer',
  initialState,
  reducers: {
    updateMicroVideoPublishStatus: set('publishMicroVideoStatus'),
    updateNewsPublishStatus: set('publishNewsStatus'),
    updateMicroHeadlinePushStatus: set('publishMicroHeadlinesStatus'),
    toRestorePublishStatus: () => initialState,
  },
  extraReducers: (builder) => builder.addCase(reduxLogout, () => initialState),
});

export const {
  updateMicroVideoPublishStatus,
  updateNewsPublishStatus,
  updateMicroHeadlinePushStatus,
  toRestorePublishStatus,
} = slice.actions;
export const publishReducer = slice.reducer;
