import { getGiftList } from '#/net/endpoints/liveGifts';
import { asyncAction } from '../asyncAction';
import { liveReducer } from '../slices/liveReducer';

export const ALL_GIFTS = { query: { pageNo: 1, pageSize: 100 } };

export const getLiveGifts = asyncAction(getGiftList.path, getGiftList);

liveReducer.addCases((builder) =>
  builder.addCase(getLiveGifts.fulfilled, (state, { payload }) => ({ ...state, giftList: payload.data ?? [] })),
);
