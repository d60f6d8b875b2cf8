import { createSlice } from '@reduxjs/toolkit';
import type { LiveGiftRecord } from '#/net/contract/liveRooms';
import { getGiftList } from '#/net/endpoints/liveGifts';
import { asyncAction } from '../asyncAction';

interface LiveState {
  /** The gifts of live rooms; '' until loaded. */
  giftList: LiveGiftRecord[] | '';
}

const initialState: LiveState = { giftList: '' };

export const ALL_GIFTS = { query: { pageNo: 1, pageSize: 100 } };

export const getLiveGifts = asyncAction(getGiftList.path, getGiftList);

export const { reducer: liveReducer } = createSlice({
  name: 'liveReducer',
  initialState,
  reducers: {},
  extraReducers: (builder) =>
    builder.addCase(getLiveGifts.fulfilled, (state, { payload }) => {
      state.giftList = payload.data ?? [];
    }),
});
