import { createSlice } from '@reduxjs/toolkit';
import { merge } from '../changes';
import { reduxLogout } from './authReducer';

/** Uploaded subtitles; the key joins the ids of programme and episode with a hyphen. */
type SubtitleItems = Record<string, { videoId: number; subtitleUri: string }>;

const initialState = { likeCollects: {} as Record<string, unknown>, subtitleItems: {} as SubtitleItems };

const slice = createSlice({
  name: 'hallReducer',
  initialState,
  reducers: {
    setHallSubtitleItems: merge('subtitleItems'),
    setHallDetailLikeCollect: merge('likeCollects'),
  },
  extraReducers: (builder) => builder.addCase(reduxLogout, () => initialState),
});

export const { setHallSubtitleItems, setHallDetailLikeCollect } = slice.actions;
export const hallReducer = slice.reducer;
