import { createAction, createReducer } from '@reduxjs/toolkit';
import type { MallBanner } from '#/net/contract/mall';

export const onSaveMallBanner = createAction<MallBanner[]>('VENDORA_BANNER');

export const mallReducer = createReducer({ mallBanner: [] as MallBanner[] }, (builder) =>
  builder.addCase(onSaveMallBanner, (state, { payload }) => ({ ...state, mallBanner: payload })),
);
