import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { reduxLogout } from './authReducer';

const initialState = {
  /** By `itemKey`, `episodeKey`, `programmeKey` or `commentKey`. */
  likes: {} as Record<string, boolean>,
  favorites: {} as Record<string, boolean>,
  /** By user id. */
  userFollows: {} as Record<number, boolean>,
};

export type Marks = typeof initialState;

/** What the user has liked, collected and followed since the sign-in, or taken back. Of earlier days the records tell. */
const slice = createSlice({
  name: 'marksReducer',
  initialState,
  reducers: {
    mark(state, { payload }: PayloadAction<Partial<Marks>>) {
      Object.assign(state.likes, payload.likes);
      Object.assign(state.favorites, payload.favorites);
      Object.assign(state.userFollows, payload.userFollows);
    },
  },
  extraReducers: (builder) => builder.addCase(reduxLogout, () => initialState),
});

export const { mark } = slice.actions;
export const marksReducer = slice.reducer;
