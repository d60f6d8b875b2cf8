import { createSlice } from '@reduxjs/toolkit';
import { set } from '../changes';
import { reduxLogout } from './authReducer';

const initialState = {
  publishMicroVideoStatus: false,
  publishNewsStatus: false,
  publishMicroHeadlinesStatus: false,
};

/** A flag for each kind of work, set once the user has published one. Their own page then reloads and resets it. */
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
