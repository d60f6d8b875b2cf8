import { createReducer } from '@reduxjs/toolkit';
import type { LiveGift } from '#/net/contract/mall';
import { getGiftList } from '#/net/endpoints/mall';
import { asyncAction } from '../asyncAction';

export const getLiveGifts = asyncAction(getGiftList.path, getGiftList);

interface LiveState {
  /** The empty text until it is loaded. */
  giftList: LiveGift[] | '';
}

const initialState: LiveState = { giftList: '' };

export const liveReducer = createReducer(initialState, (builder) =>
  builder.addCase(getLiveGifts.fulfilled, (state, { payload }) => ({ ...state, giftList: payload.data })),
);
