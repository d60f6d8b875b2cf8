import { createAction, createReducer } from '@reduxjs/toolkit';
import type { MallBanner } from '#/net/contract/mall';
import { set } from '../changes';

export const VENDORA_BANNER = 'VENDORA_BANNER';

export const onSaveMallBanner = createAction<MallBanner[]>(VENDORA_BANNER);

export const mallReducer = createReducer({ mallBanner: [] as MallBanner[] }, (builder) =>
  builder.addCase(onSaveMallBanner, set('mallBanner')),
);
