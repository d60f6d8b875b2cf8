import { createSlice } from '@reduxjs/toolkit';
import { merge } from '../changes';
import { reduxLogout } from './authReducer';

/** Uploaded subtitles; the key joins the ids of programme and episode with a hyphen. */
type SubtitleItems = Record<string, { videoId: number; subtitleUri: string }>;

const initialState = { subtitleItems: {} as SubtitleItems };

const slice = createSlice({
  name: 'hallReducer',
  initialState,
  reducers: { setHallSubtitleItems: merge('subtitleItems') },
  extraReducers: (builder) => builder.addCase(reduxLogout, () => initialState),
});

export const { setHallSubtitleItems } = slice.actions;
export const hallReducer = slice.reducer;
