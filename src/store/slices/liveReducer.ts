import { createReducer } from '@reduxjs/toolkit';
import type { LiveGiftRecord } from '#/net/contract/liveRooms';
import { getGiftList } from '#/net/endpoints/liveGifts';
import { asyncAction } from '../asyncAction';

export const getLiveGifts = asyncAction(getGiftList.path, getGiftList);

interface LiveState {
  /** The empty text until it is loaded. */
  giftList: LiveGiftRecord[] | '';
}

const initialState: LiveState = { giftList: '' };

export const liveReducer = createReducer(initialState, (builder) =>
  builder.addCase(getLiveGifts.fulfilled, (state, { payload }) => ({ ...state, giftList: payload.data ?? [] })),
);
