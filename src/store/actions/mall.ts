import { createAction } from '@reduxjs/toolkit';
import type { MallBanner } from '#/net/contract/mall';
import { set } from '../changes';
import { mallReducer } from '../slices/mallReducer';

export const VENDORA_BANNER = 'VENDORA_BANNER';

export const onSaveMallBanner = createAction<MallBanner[]>(VENDORA_BANNER);

mallReducer.addCases((builder) => builder.addCase(onSaveMallBanner, set('mallBanner')));
