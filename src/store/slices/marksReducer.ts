import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { reduxLogout } from './authReducer';

const initialState = {
  /** Likes and favourites; the keys are those of `itemKeys.ts`, or "comment-" and the comment's id. */
  likes: {} as Record<string, boolean>,
  favorites: {} as Record<string, boolean>,
  /** Followed users by their id. */
  userFollows: {} as Record<number, boolean>,
  /** Deleted items by their id. */
  deletedItems: {} as Record<number, boolean>,
};

/**
 * What the user has liked, collected, followed or deleted since signing in; `false` where they have undone it. For all
 * else the values in the loaded records are valid.
 */
const slice = createSlice({
  name: 'marksReducer',
  initialState,
  reducers: {
    mark(state, { payload }: PayloadAction<Partial<typeof initialState>>) {
      Object.assign(state.likes, payload.likes);
      Object.assign(state.favorites, payload.favorites);
      Object.assign(state.userFollows, payload.userFollows);
      Object.assign(state.deletedItems, payload.deletedItems);
    },
  },
  extraReducers: (builder) => builder.addCase(reduxLogout, () => initialState),
});

export const { mark } = slice.actions;
export const marksReducer = slice.reducer;
