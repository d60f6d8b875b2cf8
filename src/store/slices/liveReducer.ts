import { createSlice } from '@reduxjs/toolkit';
import type { LiveGiftRecord } from '#/net/contract/liveRooms';
import { getGiftList } from '#/net/endpoints/liveGifts';
import { asyncAction } from '../asyncAction';

const initialState = {
  /** The gifts of live rooms; '' until loaded. */
  giftList: '' as LiveGiftRecord[] | '',
};

export const getLiveGifts = asyncAction(getGiftList.path, () => getGiftList({ query: { pageNo: 1, pageSize: 100 } }));

export const { reducer: liveReducer } = createSlice({
  name: 'liveReducer',
  initialState,
  reducers: {},
  extraReducers: (builder) =>
    builder.addCase(getLiveGifts.fulfilled, (state, { payload }) => {
      state.giftList = payload.data ?? [];
    }),
});
